// Tells when the browser loses its connection and when it has it back:
//
//   QVXOnLine().success(() => …).error(() => …)

declare global {
  interface Window {
    QVXOnLine?: typeof QVXOnLine
  }
}

const OUTAGE_MS = 1000

let time = 500
let onLineCallback: (() => void) | undefined
let offLineCallback: (() => void) | undefined

/** Starts watching. `time` is how long a start without a connection waits for `error` to be given. */
export function QVXOnLine(options?: { time: number }): typeof QVXOnLine {
  time = options?.time ?? 500
  let isOnline = true
  window.addEventListener('online', () => {
    isOnline = true
    onLineCallback?.()
  })
  window.addEventListener('offline', () => {
    isOnline = false
    // A short outage is none.
    setTimeout(() => isOnline || offLineCallback?.(), OUTAGE_MS)
  })
  if (!navigator.onLine) QVXOnLine.once()
  return QVXOnLine
}

QVXOnLine.success = (callback: () => void) => {
  onLineCallback = callback
  if (navigator.onLine) callback()
  return QVXOnLine
}

QVXOnLine.error = (callback: () => void) => {
  offLineCallback = callback
  return QVXOnLine
}

QVXOnLine.once = () => {
  setTimeout(() => offLineCallback?.(), time)
}

window.QVXOnLine = QVXOnLine
