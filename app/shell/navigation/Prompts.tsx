import type { ComponentType } from 'react'
import { useDispatch } from 'react-redux'
import { closeToggle, type ToggleId } from '../../core/actions'
import { lazyComponent } from '../../ui/lazyComponent'
import { OverlayBoundary } from '../../ui/OverlayBoundary'
import { ConnectedToggler } from '../../ui/toggles/ConnectedToggler'
import LikePrompt from '../../users/LikePrompt'

/**
 * The prompts that any screen can open, by their toggles. Their code loads when they first open, except for that of the
 * one that answers a visitor's first tap.
 */
export const prompts: readonly (readonly [ToggleId, ComponentType])[] = [
  ['likeCTA', LikePrompt],
  ['collect', lazyComponent(() => import('../../collections/CollectPrompt'), 'CollectPrompt')],
  ['media_modal', lazyComponent(() => import('../../media/page/MediaModal'), 'MediaModal')],
  [
    'reactions',
    lazyComponent(() => import('../../media/reactions/ReactionModal'), 'ReactionModal'),
  ],
  ['noPostCTA', lazyComponent(() => import('../../community/NoPostPrompt'), 'NoPostPrompt')],
  ['upload', lazyComponent(() => import('../../uploads/UploadPrompt'), 'GlobalUploadPrompt')],
]

export function Prompts() {
  const dispatch = useDispatch()
  return prompts.map(([name, Prompt]) => (
    <ConnectedToggler key={name} name={name}>
      <OverlayBoundary onClose={() => dispatch(closeToggle(name))}>
        <Prompt />
      </OverlayBoundary>
    </ConnectedToggler>
  ))
}
