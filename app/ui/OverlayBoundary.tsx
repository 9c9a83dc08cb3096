import { Component, type ReactNode } from 'react'
import { useDispatch } from 'react-redux'
import { alertError } from '../core/actions'
import { t } from '../core/texts/translation'

type Props = { onClose: () => void; children: ReactNode }

/** What opens over a screen and can't be shown, such as a sheet whose code didn't arrive, closes again and says so. */
export function OverlayBoundary({ onClose, children }: Props) {
  const dispatch = useDispatch()
  const handleFailure = () => {
    onClose()
    dispatch(alertError('global', t('streams.search.sorry_error')))
  }
  return <Boundary onFailure={handleFailure}>{children}</Boundary>
}

class Boundary extends Component<{ onFailure: () => void; children: ReactNode }> {
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })

  override componentDidCatch() {
    this.props.onFailure()
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
