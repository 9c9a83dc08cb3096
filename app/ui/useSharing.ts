import { useEffect, useState } from 'react'
import { useDispatch } from 'react-redux'
import { alertError } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { share } from '../platform/share'
import type { SharedLink } from '../platform/share.types'

const NOTICE_TIME = 2000

/**
 * Shares links. Where the system has no sheet for sharing, the link is copied, and `isCopied` is true for a moment so
 * that the screen can say so.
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

  /** Returns whether the link was shared or copied. If neither was possible, an error is shown. */
  const shareLink = async (link: SharedLink) => {
    const result = await share(link).catch(() => 'failed' as const)
    if (result === 'failed') dispatch(alertError('global', t('download.action_copylink_failed')))
    setIsCopied(result === 'copied')
    return result === 'shared' || result === 'copied'
  }
  return { isCopied, shareLink }
}
