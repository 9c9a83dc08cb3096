import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from '../core/texts/translation'

/** Milliseconds between two checks whether the text has changed. */
const INTERVAL = 10_000

type Words = 'common.date_distance_now_strict' | 'common.date_distance_in_words'

/** How long ago something was, such as "5 minutes ago". The text is updated while it shows. */
export function useAge(words: Words, date?: string | null) {
  const t = useTranslation()
  // By a clock that is slow, something new would be "in 4 seconds".
  const getAge = () => t(words, { date: new Date(Math.min(Date.parse(date ?? ''), Date.now())) })
  const age = getAge()
  // Draws again only when the words change.
  const [, draw] = useState(age)
  const look = useEffectEvent(() => draw(getAge()))
  useEffect(() => {
    const timer = setInterval(() => look(), INTERVAL)
    return () => clearInterval(timer)
  }, [])
  return age
}
