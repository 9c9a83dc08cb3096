/*
 * Ties each toggle to a prompt and gives every prompt an error boundary of its own, so that a
 * failure in one leaves the others and the screen standing. The error goes up from the prompt to
 * `Boundary`, which draws nothing in its place and calls back to `OpenPrompt`; that closes the
 * toggle and raises the alert.
 */
import { Component, type ComponentType, type ReactNode } from 'react'
import { useDispatch } from 'react-redux'
import { lend } from '../../ui/lend'
import { ConnectedToggler } from '../../ui/toggles/ConnectedToggler'
import { alertError, closeToggle, type ToggleId } from '../actions'
import { t } from '../translation'

/** The prompts that any screen can open, by their toggles. Their code comes when they first open. */
const prompts: readonly (readonly [ToggleId, ComponentType])[] = [
  ['likeCTA', lend(() => import('../../users/LikePrompt'), 'default')],
  ['media_modal', lend(() => import('../../media/MediaModal'), 'MediaModal')],
  ['reactions', lend(() => import('../../media/reactions/ReactionModal'), 'ReactionModal')],
]

export const Prompts = () =>
  prompts.map(([name, Prompt]) => (
    <ConnectedToggler key={name} name={name}>
      <OpenPrompt name={name}>
        <Prompt />
      </OpenPrompt>
    </ConnectedToggler>
  ))

/** One whose code doesn't arrive closes again, and says so. */
function OpenPrompt({ name, children }: { name: ToggleId; children: ReactNode }) {
  const dispatch = useDispatch()
  const handleFailure = () => {
    dispatch(closeToggle(name))
    dispatch(alertError('global', t('streams.search.sorry_error')))
  }
  return <Boundary onFailure={handleFailure}>{children}</Boundary>
}

class Boundary extends Component<{ onFailure: () => void; children: ReactNode }> {
  /**
   * Nothing sets this back to false, so only a newly mounted boundary draws its children again.
   */
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })

  /**
   * React calls this after the commit, where a dispatch is allowed; `getDerivedStateFromError`
   * runs while rendering and must stay pure.
   */
  override componentDidCatch() {
    this.props.onFailure()
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
