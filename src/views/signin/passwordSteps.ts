// The steps to a new password in place of a forgotten one.
export { default as Forgotpassword } from './Forgotpassword.vue'
export { default as Modifypassword } from './Modifypassword.vue'
