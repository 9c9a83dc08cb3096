/** The number in a link. Links come from anyone: only digits count, and nothing is not a number to celebrate. */
export function readCount(text: unknown): number | undefined {
  const count = typeof text === 'string' && /^\d+$/.test(text) ? Number(text) : 0
  return count > 0 && Number.isSafeInteger(count) ? count : undefined
}
