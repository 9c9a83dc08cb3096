import type { ComponentType } from 'react'
import { useDispatch } from 'react-redux'
import { closeToggle, type ToggleId } from '../../core/actions'
import { lend } from '../../ui/lend'
import { OverlayBoundary } from '../../ui/OverlayBoundary'
import { ConnectedToggler } from '../../ui/toggles/ConnectedToggler'
import LikePrompt from '../../users/LikePrompt'

/**
 * The prompts that any screen can open, by their toggles. Their code comes when they first open, save for the one that
 * answers a visitor's first tap.
 */
const prompts: readonly (readonly [ToggleId, ComponentType])[] = [
  ['likeCTA', LikePrompt],
  ['collect', lend(() => import('../../collections/CollectPrompt'), 'CollectPrompt')],
  ['media_modal', lend(() => import('../../media/page/MediaModal'), 'MediaModal')],
  ['reactions', lend(() => import('../../media/reactions/ReactionModal'), 'ReactionModal')],
  ['noPostCTA', lend(() => import('../../community/NoPostPrompt'), 'NoPostPrompt')],
  ['upload', lend(() => import('../../uploads/UploadPrompt'), 'GlobalUploadPrompt')],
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
