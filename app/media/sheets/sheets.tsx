import type { ComponentType } from 'react'
import { lazyComponent } from '../../ui/lazyComponent'
import { OverlayBoundary } from '../../ui/OverlayBoundary'

// What opens over media, as lazy components: no screen has to carry their code.

/** Saves and shares the medium `id`. */
export const DownloadSheet = overlay(lazyComponent(() => import('./DownloadSheet'), 'default'))
/** Hides, reports or deletes the medium `id`. */
export const MediaActionSheet = overlay(
  lazyComponent(() => import('./MediaActionSheet'), 'default'),
)
/** Asks whether to delete one's own upload `id`, which is still processed. */
export const MediaDeleteSheet = overlay(
  lazyComponent(() => import('./MediaDeleteSheet'), 'MediaDeleteSheet'),
)

/** When the code of a sheet doesn't arrive, the screen below stays as it is. */
function overlay<Props extends { onClose: () => void }>(Sheet: ComponentType<Props>) {
  return (props: Props) => (
    <OverlayBoundary onClose={props.onClose}>
      <Sheet {...props} />
    </OverlayBoundary>
  )
}
