import { useEffect, useEffectEvent, useState } from 'react'

/** How long a person must stop typing before suggestions are requested, in milliseconds. */
const TYPING_DELAY = 250

/** What `find` gives for the text, debounced until the person stops typing. */
export function useSuggestions<Item>(
  text: string | null,
  find: (text: string) => Promise<readonly Item[]>,
): readonly Item[] {
  const [suggestions, setSuggestions] = useState<readonly Item[]>([])
  const ask = useEffectEvent(find)

  useEffect(() => {
    if (!text?.trim()) return setSuggestions([])
    let isCurrent = true
    const timer = setTimeout(async () => {
      const found = await ask(text)
      if (isCurrent) setSuggestions(found)
    }, TYPING_DELAY)
    return () => {
      isCurrent = false
      clearTimeout(timer)
    }
  }, [text])

  return suggestions
}
