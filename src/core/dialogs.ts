// The UI kit's dialogs with their styles; loaded with the first question.
import 'vant/es/dialog/style/index'

export { closeDialog, showConfirmDialog, showDialog } from 'vant/es/dialog'
