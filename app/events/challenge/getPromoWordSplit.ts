/** As many characters of a title are underlined at least, if it has them. */
const UNDERLINED = 14

/** Parts a title before the fewest last words that are long enough for the line under them. */
export function getPromoWordSplit(text: string): [beginning: string, end: string] {
  const words = text.split(' ')
  let first = words.length
  while (first > 0 && words.slice(first).join(' ').length < UNDERLINED) first--
  return [`${words.slice(0, first).join(' ')} `, words.slice(first).join(' ')]
}
