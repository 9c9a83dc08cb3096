import { useEffect, useState } from 'react'
import type { Id } from '../../core/api'
import { useIsFocused } from '../../core/navigation/focus'
import { hasBackListener } from '../../platform/backListeners'
import { lazyComponent } from '../../ui/lazyComponent'
import { OverlayBoundary } from '../../ui/OverlayBoundary'
import { connectOnboarding, getAcknowledgementKey, type Welcome } from './connectOnboarding'

// Lazy, since people see it only once. Nobody has asked for it, so nothing tells that it is coming.
const OnboardingPages = lazyComponent(() => import('./OnboardingPages'), 'OnboardingPages', null)

/** How long people may look around first, in milliseconds. */
const DELAY = 2000

/** Welcomes new members of a community over its feed. */
export function Onboarding({
  communityId,
  slug,
  manager,
  isNew,
  onGetCommunity,
  onAcknowledgement,
}: Welcome) {
  const isFocused = useIsFocused()
  const [isOpen, setIsOpen] = useState(false)
  /** The communities whose welcome was closed on this device, in case the service doesn't know it yet. */
  const [closedFor, setClosedFor] = useState<readonly Id[]>([])
  useEffect(() => {
    if (communityId) onGetCommunity(communityId)
  }, [communityId, onGetCommunity])

  const isDue = isNew && manager !== undefined && !closedFor.includes(communityId)
  useEffect(() => {
    if (!isDue || !isFocused) return
    const timer = setInterval(() => {
      // A back listener means that something is open, such as a menu: the welcome waits until it has closed.
      if (!hasBackListener()) setIsOpen(true)
    }, DELAY)
    return () => clearInterval(timer)
  }, [isDue, isFocused])

  const close = () => {
    setIsOpen(false)
    setClosedFor((held) => [...held, communityId])
  }
  const handleClose = () => {
    close()
    onAcknowledgement(getAcknowledgementKey(communityId))
  }
  if (!isOpen || !manager) return null
  return (
    <OverlayBoundary onClose={close}>
      <OnboardingPages
        communityId={communityId}
        slug={slug}
        manager={manager}
        onClose={handleClose}
      />
    </OverlayBoundary>
  )
}

export default connectOnboarding(Onboarding)
