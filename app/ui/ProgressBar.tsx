import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { BehaviorSubject } from 'rxjs'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Spinner } from './Spinner'
import { font } from './theme/typography'
import { units } from './theme/units'
import { useProgress } from './useProgress'

type Props = {
  /** How much is done, in per cent. */
  progress?: BehaviorSubject<number>
  /** Whether a spinner is shown until there is any progress. */
  showSpinner?: boolean
  /** A labelled bar, or an overlay for pictures. */
  variant?: 'primary' | 'overlay'
  /** Shows what is left to do, from the right. */
  reverse?: boolean
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  size?: 'small' | 'large'
  color?: string
}

/** Shows the progress of an upload or a download. */
export function ProgressBar({
  progress,
  showSpinner = true,
  variant = 'primary',
  reverse = false,
  style,
  labelStyle,
  size,
  color,
}: Props) {
  const value = useProgress(progress)
  const label = useLabel(value)
  if (value <= 1 && showSpinner)
    return <Spinner size={size} color={color} style={[styles.waiting, style]} />

  const done = Math.floor(value)
  const width = reverse ? 100 - value : value
  return (
    <View
      accessible
      accessibilityLabel={`${done}% Complete`}
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.max(0, done)}
      style={[styles.bar, style]}
    >
      {variant !== 'overlay' && <Text style={[styles.label, labelStyle]}>{label}</Text>}
      {width > 2 && (
        <View
          style={[
            styles.fill,
            reverse ? styles.fromRight : styles.fromLeft,
            styles[variant],
            { width: `${width}%` },
          ]}
        />
      )}
    </View>
  )
}

function useLabel(value: number) {
  const t = useTranslation()
  if (value >= 100) return t('download.action_progress_complete')
  if (value > 0) return t('download.action_progress_perc', { count: Math.floor(value) })
  return t(`download.action_progress_${Platform.OS === 'android' ? 'basic' : 'begin'}`)
}

const { buttonHeight, borderRadius } = units

const styles = StyleSheet.create({
  waiting: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255,255,255,0.8)', zIndex: 1 },
  bar: { justifyContent: 'center', borderRadius, width: '100%', height: buttonHeight },
  label: { ...font.bodyMBold, width: '100%', color: colors.white, textAlign: 'center', zIndex: 2 },
  fill: { position: 'absolute', top: 0, bottom: 0, borderRadius, height: buttonHeight },
  fromLeft: { left: 0 },
  fromRight: { right: 0 },
  primary: { backgroundColor: colors.primary },
  overlay: { backgroundColor: colors.lightGrey, opacity: 0.6, borderRadius: 0, height: '100%' },
})
