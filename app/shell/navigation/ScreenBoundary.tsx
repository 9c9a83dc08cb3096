import { Component, type ReactNode, useEffect } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { t } from '../../core/texts/translation'
import { onNetworkChange } from '../../platform/network'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = { children: ReactNode; onRetry?: () => void }

/** A screen that can't be shown, such as one whose code didn't arrive, leaves the rest of the app in place. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  handleRetry = () => {
    this.props.onRetry?.()
    this.setState({ hasFailed: false })
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children
    return <Notice onRetry={this.handleRetry} />
  }
}

/** Tries again by itself when a lost connection returns. */
function Notice({ onRetry }: { onRetry: () => void }) {
  useEffect(() => {
    let isLost = false
    return onNetworkChange(({ isConnected }) => {
      if (isLost && isConnected) onRetry()
      isLost = isConnected === false
    })
  }, [onRetry])

  return (
    <View style={styles.notice}>
      <Text style={styles.text}>{t('streams.search.sorry_error')}</Text>
      <Pressable accessibilityRole="button" onPress={onRetry}>
        <Text style={styles.retry}>{t('navigation.try_again')}</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: units.headerSpacing,
    padding: units.modalPadding,
    backgroundColor: colors.bg,
  },
  text: { ...font.bodyS, color: colors.textMain, textAlign: 'center' },
  retry: { ...font.bodyMBold, color: colors.link },
})
