import { Component, type ReactNode } from 'react'
import { useDispatch } from 'react-redux'
import { alertError } from '../core/actions'
import { t } from '../core/texts/translation'
import { reloadPage } from '../platform/reload'
import { LateCode } from './CodeSpinner'
import { WaitingContext } from './lazyComponent'
import { SheetWaiting } from './SheetWaiting'

type Props = { onClose: () => void; children: ReactNode }

/**
 * The error boundary of an overlay, such as a sheet. If the overlay can't be drawn, for example because its code could
 * not be fetched, it is closed and the person sees an error. Until the code comes, a spinner shows.
 */
export function OverlayBoundary({ onClose, children }: Props) {
  const dispatch = useDispatch()
  const handleFailure = () => {
    onClose()
    dispatch(alertError('global', t('streams.search.sorry_error')))
  }
  return (
    <Boundary onFailure={handleFailure}>
      <WaitingContext value={<SheetWaiting onClose={onClose} />}>{children}</WaitingContext>
    </Boundary>
  )
}

/** All errors so far. They are kept outside of the boundary, which is unmounted together with its overlay. */
const failures = new Set<string>()

class Boundary extends Component<{ onFailure: () => void; children: ReactNode }> {
  override state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })

  /** When the same error comes again, the page is reloaded, since only the latest version of the app can help. */
  override componentDidCatch(failure: unknown) {
    if (failures.has(String(failure))) reloadPage?.()
    if (!(failure instanceof LateCode)) failures.add(String(failure))
    this.props.onFailure()
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
