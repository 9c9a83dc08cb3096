import { useState } from 'react'
import type * as phone from './useTabScrolls'

export const useTabScrolls: typeof phone.useTabScrolls = (count, { active, offset }) => {
  const [handlers] = useState(() =>
    Array.from(
      { length: count },
      (_, i): phone.OnScroll =>
        ({ nativeEvent }) => {
          if (active.get() === i) offset.set(Math.max(nativeEvent.contentOffset.y, 0))
        },
    ),
  )
  return handlers
}
