import { useEffect, useState } from 'react'
import { share } from '../platform/share'
import type { SharedLink } from '../platform/share.types'

const NOTICE_TIME = 2000

/**
 * Hands links to others. Where there is no sheet for sharing, the link is copied, which nobody would notice:
 * `isCopied` tells for a moment.
 */
export function useSharing() {
  const [isCopied, setIsCopied] = useState(false)
  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setIsCopied(false), NOTICE_TIME)
    return () => clearTimeout(timer)
  }, [isCopied])

  const shareLink = async (link: SharedLink) => {
    const result = await share(link).catch(() => 'failed' as const)
    if (result === 'copied') setIsCopied(true)
    return result
  }
  return { isCopied, shareLink }
}
