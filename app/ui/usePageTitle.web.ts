import { useEffect } from 'react'
import { useIsFocused } from '../core/navigation/focus'
import { setTitle } from '../platform/back.web'
import type * as phone from './usePageTitle'

/** Of the screens that show, one within the other. The last one is the innermost. */
const titles = new Set<{ text: string }>()

function showTitle() {
  const title = Array.from(titles).at(-1)
  setTitle(title ? `${title.text} – Ombrix` : 'Ombrix')
}

export const usePageTitle: typeof phone.usePageTitle = (text) => {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused || !text) return
    const title = { text }
    titles.add(title)
    showTitle()
    return () => {
      titles.delete(title)
      showTitle()
    }
  }, [isFocused, text])
}
