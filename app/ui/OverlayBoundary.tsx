import { Component, type ReactNode } from 'react'
import { useDispatch } from 'react-redux'
import { alertError } from '../core/actions'
import { t } from '../core/texts/translation'
import { reloadPage } from '../platform/reload'

type Props = { onClose: () => void; children: ReactNode }

/**
 * The error boundary of what opens over a screen: if it can't be shown, as when a sheet's code didn't arrive, it closes
 * again and says so.
 */
export function OverlayBoundary({ onClose, children }: Props) {
  const dispatch = useDispatch()
  const handleFailure = () => {
    onClose()
    dispatch(alertError('global', t('streams.search.sorry_error')))
  }
  return <Boundary onFailure={handleFailure}>{children}</Boundary>
}

/** Whatever has failed to open. The boundary itself goes with what it holds. */
const failures = new Set<string>()

class Boundary extends Component<{ onFailure: () => void; children: ReactNode }> {
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })

  /** After another try, only the latest version of the app can help. */
  override componentDidCatch(failure: unknown) {
    if (failures.has(String(failure))) reloadPage?.()
    failures.add(String(failure))
    this.props.onFailure()
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
