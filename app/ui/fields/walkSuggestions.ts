/** Returns the index that an arrow key moves to. An index of -1 means no suggestion. Other keys return undefined. */
export function walkSuggestions(key: string, active: number, count: number): number | undefined {
  if (!count) return undefined
  if (key === 'ArrowDown') return (active + 1) % count
  if (key === 'ArrowUp') return (Math.max(active, 0) + count - 1) % count
  return undefined
}
