/** Where an arrow key leads in a list of suggestions, of which -1 is none. Other keys lead nowhere. */
export function walkSuggestions(key: string, active: number, count: number): number | undefined {
  if (!count) return undefined
  if (key === 'ArrowDown') return (active + 1) % count
  if (key === 'ArrowUp') return (Math.max(active, 0) + count - 1) % count
  return undefined
}
