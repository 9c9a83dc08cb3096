export const capitalize = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()

/** "photos" becomes "photo". */
export const trimLastLetter = (text: string) => text.slice(0, -1)

/** Leaves the first and the last character. */
export const censorWord = (word: string) => word.replace(/(?<=.).(?=.)/gu, '*')

export const censorEmail = (email: string) => email.split('@').map(censorWord).join('@')

export const ensureString = (value: unknown) => String(value ?? null)

/** Counts an emoji as one character, as the service does. */
export const getCodepointLength = (text: string) => Array.from(text).length

export const pluralize = (word: string, count: number) =>
  count === 0 || count > 1 ? `${word}s` : word

/** "keyedOnPress" without "keyed" is "onPress". */
export function unprefix(prefix: string, name: string) {
  const rest = name.slice(prefix.length)
  return rest.charAt(0).toLowerCase() + rest.slice(1)
}

/** Some messages of the service say which field they mean, others only "is invalid". */
export function nameField(message: string, label: unknown) {
  if (typeof label !== 'string' || !label) return message
  return message.toLowerCase().includes(label.toLowerCase()) ? message : `${label}: ${message}`
}
