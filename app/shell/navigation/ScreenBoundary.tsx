import { Component, type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { reloadPage } from '../../platform/reload'
import { isConnected } from '../../state/network'
import { LateCode } from '../../ui/CodeSpinner'
import { Header } from '../../ui/Header'
import { LoadState } from '../../ui/loading/LoadState'

type Props = {
  children: ReactNode
  onRetry?: () => void
  /** Set for screens that lie over another. */
  showBackButton?: boolean
}

/** An error boundary: if a screen fails, such as one whose code didn't load, the rest of the app stays. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }
  lastFailure = ''

  static getDerivedStateFromError = () => ({ hasFailed: true })

  /** If a retry fails with the same error, the page reloads, to get the latest version of the app. */
  override componentDidCatch(failure: unknown) {
    if (String(failure) === this.lastFailure) reloadPage?.()
    this.lastFailure = failure instanceof LateCode ? '' : String(failure)
  }

  handleRetry = () => {
    this.props.onRetry?.()
    this.setState({ hasFailed: false })
  }

  override render() {
    const { children, showBackButton = false } = this.props
    if (!this.state.hasFailed) return children
    return (
      <View style={styles.notice}>
        <Header showBackButton={showBackButton} />
        <Notice onRetry={this.handleRetry} />
      </View>
    )
  }
}

/** Retries by itself when a lost connection returns. */
function Notice({ onRetry }: { onRetry: () => void }) {
  const isOnline = useSelector(isConnected)
  const wasOnline = useRef(isOnline)
  useEffect(() => {
    if (isOnline && !wasOnline.current) onRetry()
    wasOnline.current = isOnline
  }, [isOnline, onRetry])
  return <LoadState status={isOnline ? 'failed' : 'offline'} onRetry={onRetry} />
}

const styles = StyleSheet.create({ notice: { flex: 1, backgroundColor: colors.bg } })
