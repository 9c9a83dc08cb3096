import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { StatusBar, StyleSheet, Text, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { leaveRoute } from '../../core/actions'
import { colors } from '../../core/colors'
import { useIsInSight } from '../../core/navigation/focus'
import type { ScreenRoute } from '../../core/navigation/state'
import { usePortraitLock } from '../../core/navigation/usePortraitLock'
import { useTranslation } from '../../core/texts/translation'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/** The background of every story. It keeps a phone in portrait. */
export function StoryScreen({ children }: { children?: ReactNode }) {
  usePortraitLock()
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      {children}
    </View>
  )
}

const LOAD_TIMEOUT = 10_000

/** The placeholder of a story that is still loading. It leaves the screen after a timeout. */
export function StoryLoading({ route: { key } }: { route: ScreenRoute }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const leave = useEffectEvent(() => dispatch(leaveRoute(key)))
  const isInSight = useIsInSight()
  useEffect(() => {
    if (!isInSight) return
    const timer = setTimeout(() => leave(), LOAD_TIMEOUT)
    return () => clearTimeout(timer)
  }, [isInSight])

  return (
    <View style={styles.loading}>
      <Spinner size="large" color={colors.white} />
      <Text style={styles.text}>{t('common.loading')}</Text>
      <CloseButton
        icon="close"
        color={colors.white}
        onClose={() => dispatch(leaveRoute(key))}
        style={styles.close}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.blacker },
  loading: { ...centered, flex: 1, gap: 2 * units.spacing },
  text: { ...font.headlineH3, color: colors.white },
  close: {
    ...centered,
    position: 'absolute',
    top: units.size.statusBar + 36,
    right: 16,
    width: 40,
    height: 40,
  },
})
