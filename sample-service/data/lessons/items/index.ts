// The families of items: one line for each file.
export { cards } from './cards'
export { material } from './material'
export { pictures } from './pictures'
export { questions } from './questions'
export { practice } from './practice'
export { reading } from './reading'
export { videos } from './videos'
export { writing } from './writing'
