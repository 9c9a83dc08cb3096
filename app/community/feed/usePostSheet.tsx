import { type ComponentProps, useCallback, useState } from 'react'
import type { Id } from '../../core/api'
import { OverlayBoundary } from '../../ui/OverlayBoundary'
import { ActionSheet } from '../sheets/ActionSheet'
import { ActionSheetComment } from '../sheets/ActionSheetComment'

type Acting = {
  val: 'isActing' | 'isActingComment'
  actingId: Id
  eventPosition?: number
}

/** Opens the sheet of a post, or of a comment. */
export type SheetOpener = (acting: Acting) => () => void

type Place = Pick<ComponentProps<typeof ActionSheet>, 'eventLocation' | 'feedFilter'>

/** The sheet that the posts of a list share, and what opens it. */
export function usePostSheet(place: Place) {
  const [acting, setActing] = useState<Acting>()
  const createOpen = useCallback<SheetOpener>((next) => () => setActing(next), [])
  const close = () => setActing(undefined)

  const sheet = acting && (
    <OverlayBoundary onClose={close}>
      {acting.val === 'isActing' ? (
        <ActionSheet
          {...place}
          coverScreen
          id={acting.actingId}
          eventPosition={acting.eventPosition}
          onClose={close}
        />
      ) : (
        <ActionSheetComment coverScreen id={acting.actingId} onClose={close} />
      )}
    </OverlayBoundary>
  )
  return { createOpen, sheet }
}
