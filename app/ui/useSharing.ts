import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { alertError } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { share } from '../platform/share'
import type { SharedLink } from '../platform/share.types'

const NOTICE_TIME = 2000

/**
 * Hands links to others. Where there is no sheet for sharing, the link is copied, which nobody would notice:
 * `isCopied` tells for a moment.
 */
export function useSharing() {
  const t = useTranslation()
  const dispatch = useDispatch()
  const [isCopied, setIsCopied] = useState(false)
  useEffect(() => {
    if (!isCopied) return
    const timer = setTimeout(() => setIsCopied(false), NOTICE_TIME)
    return () => clearTimeout(timer)
  }, [isCopied])

  /** Gives whether others have the link now. The user is told when it could not be had. */
  const shareLink = async (link: SharedLink) => {
    const result = await share(link).catch(() => 'failed' as const)
    if (result === 'failed') dispatch(alertError('global', t('download.action_copylink_failed')))
    setIsCopied(result === 'copied')
    return result === 'shared' || result === 'copied'
  }
  return { isCopied, shareLink }
}
