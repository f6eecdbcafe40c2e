// The families of items: one line for each file.
export { pictures } from './pictures'
export { reading } from './reading'
