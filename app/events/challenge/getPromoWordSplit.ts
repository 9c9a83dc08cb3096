/** The least number of characters of a title that are underlined. */
const UNDERLINED = 14

/** Splits a title before its last words: as few as are long enough for the underline. */
export function getPromoWordSplit(text: string): [beginning: string, end: string] {
  const words = text.split(' ')
  let first = words.length
  while (first > 0 && words.slice(first).join(' ').length < UNDERLINED) first--
  return [`${words.slice(0, first).join(' ')} `, words.slice(first).join(' ')]
}
