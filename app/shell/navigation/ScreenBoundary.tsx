import { Component, type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { reloadPage } from '../../platform/reload'
import { isConnected } from '../../state/network'
import { Header } from '../../ui/Header'
import { LoadState } from '../../ui/loading/LoadState'

type Props = {
  children: ReactNode
  onRetry?: () => void
  /** For a screen that lies over another. */
  showBackButton?: boolean
}

/** An error boundary: a screen that can't be shown, such as one whose code didn't arrive, leaves the app in place. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }
  lastFailure = ''

  static getDerivedStateFromError = () => ({ hasFailed: true })

  /** After another try, only the latest version of the app can help. */
  override componentDidCatch(failure: unknown) {
    if (String(failure) === this.lastFailure) reloadPage?.()
    this.lastFailure = String(failure)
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

/** Tries again by itself when a lost connection returns. */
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
