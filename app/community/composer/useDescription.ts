import { shuffle } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { CommunityEventActionType, CommunityEventCategory } from '../../core/analytics/community'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { getCodepointLength } from '../../core/texts/text'
import { getTexts } from '../../core/texts/translation'
import { askBeforeLeaving } from '../../platform/leaving'
import { createDraftState } from '../createDraftState'

/** In code points, in which an emoji counts less than in UTF-16 units. */
export const MIN_LENGTH = 30

export const isLongEnough = (text: string) => getCodepointLength(text.trim()) >= MIN_LENGTH

const useTyped = createDraftState<string | undefined>(undefined)

/** The text of a post, and samples for those who don't know how to begin. */
export function useDescription(communityId: Id, place: string, before = '') {
  const [written, setTyped] = useTyped(place)
  // The text of the post may load later.
  const typed = written ?? before
  const [samples] = useState(() => shuffle(getTexts('posts.create.form.inspire_me_placeholders')))
  const [next, setNext] = useState(0)
  /** A sample text that shows in the field. Once the user edits it, it counts as their own. */
  const [sample, setSample] = useState<string>()

  const isUnsaved = typed.trim() !== before.trim()
  useEffect(() => (isUnsaved ? askBeforeLeaving(() => true) : undefined), [isUnsaved])

  const report = (type: 'new' | 'undo') =>
    trackEvent({
      category: CommunityEventCategory.POST_CREATE_INSPIRE_ME,
      action: CommunityEventActionType.CLICK,
      label: JSON.stringify({ community_id: communityId, type }),
    })

  return {
    description: sample ?? typed,
    isSample: sample !== undefined,
    isUnsaved,
    change: (text: string) => {
      setTyped(text)
      setSample(undefined)
    },
    inspire: () => {
      setSample(samples[next])
      setNext((next + 1) % samples.length)
      report('new')
    },
    undo: () => {
      setSample(undefined)
      report('undo')
    },
  }
}

export type Description = ReturnType<typeof useDescription>
