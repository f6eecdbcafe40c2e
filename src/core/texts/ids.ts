import dayjs from 'dayjs'

function randomText(length: number, alphabet: string): string {
  return Array.from({ length }, () => alphabet[Math.floor(Math.random() * alphabet.length)]).join('')
}

export function makeRandomId(length = 32): string {
  return `a${randomText((length || 32) - 1, 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678')}`
}

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

/** 32 characters that begin with the local time; names one tap on a share button. */
export function timestampId(): string {
  return dayjs().format('YYYYMMDDHHmmss') + randomText(18, LETTERS_AND_DIGITS)
}

/** Tells what is written for one place from what is written for others: of records, only the ids count. */
export const placeOf = (place: object | undefined) =>
  JSON.stringify(place ?? '', (_, value) =>
    Array.isArray(value) ? value.map((one) => one?.themeId ?? one) : value,
  )
