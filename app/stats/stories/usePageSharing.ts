import { type RefObject, useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'
import { takeSnapshot } from '../../platform/snapshot'
import { getTypefaceRules } from '../../ui/theme/typefaceRules'

/** The title under which all stories are shared. */
const TITLE = 'My Monthly Stats'

/** Shares a picture of the current page. */
export function usePageSharing(page: RefObject<View | null>) {
  const [isSharing, setIsSharing] = useState(false)
  const isHere = useRef(false)
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
    }
  }, [])

  /** Resolves once the share sheet is closed, with whether there was a picture to share. */
  async function share() {
    if (!page.current || isSharing) return false
    setIsSharing(true)
    // Without a picture the story just goes on.
    const picture = await takeSnapshot(page.current, getTypefaceRules).catch(() => undefined)
    // Nobody expects a sheet after closing the story.
    if (isHere.current) await picture?.share('ombrix.jpg', TITLE).catch(() => {})
    picture?.release()
    setIsSharing(false)
    return picture !== undefined && isHere.current
  }
  return { isSharing, share }
}
