/** The number in a link. Anyone can write a link, so only positive whole numbers are accepted. */
export function readCount(text: unknown): number | undefined {
  const count = typeof text === 'string' && /^\d+$/.test(text) ? Number(text) : 0
  return count > 0 && Number.isSafeInteger(count) ? count : undefined
}
