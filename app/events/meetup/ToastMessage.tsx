/*
 * Shows one message at a time in a timed sequence: drop, change, rise. The `message` prop is what
 * the owner wants shown, while `shown` is what is drawn and lags behind it, so the old text stays
 * in place while it moves out. An effect tied to the message starts the timers, and its cleanup
 * stops those of the message before. Once the new text is up, `handleArrival` reports it and
 * starts the timer that closes it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useAnnouncement } from '../../ui/alerts/useAnnouncement'
import { Icon, type IconName } from '../../ui/Icon'
import { TransitionView } from '../../ui/TransitionView'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'

type Look = { background: string; color: string; icon: IconName }

/**
 * `satisfies` checks each look but keeps the exact keys, which `theme` takes as its allowed
 * values.
 */
const looks = {
  success: { background: '#C3E8E1', color: '#04886E', icon: 'tick' },
  information: { background: '#FFECC7', color: '#EFA20D', icon: 'info' },
  alert: { background: '#FFD7E0', color: '#FF2C5F', icon: 'ios-alert' },
} satisfies Record<string, Look>

export type Toast = {
  message?: string
  theme?: keyof typeof looks
  /** Passed to `onSeen`. */
  id?: string
}

type Props = Toast & {
  /** Called once for each message, a moment after it has appeared. */
  onSeen?: (id?: string) => void
  /** Milliseconds until a message closes. Without it, the message stays until its owner removes it. */
  closeTimeout?: number
  /**
   * Called when `closeTimeout` has passed. Without this callback the timeout has no effect.
   */
  onClose?: () => void
  style?: StyleProp<ViewStyle>
}

// Milliseconds
const FADE = 100
/**
 * Also delays the very first message, though nothing has to drop then.
 */
const DROP = 400
/**
 * The new text is in place below for this long before it starts to rise.
 */
const HIDDEN = 100
const RISE = 500
const SEEN_DELAY = 300

/** A short message that rises from the foot of its parent. The next message waits until it has dropped. */
export function ToastMessage({ message, theme = 'success', style, ...props }: Props) {
  const { height } = useWindow()
  const [shown, setShown] = useState<Pick<Toast, 'message' | 'theme'>>()
  // Drives both position and opacity. Going up, the text is opaque at once and moves for 500 ms;
  // going down, it fades in 100 ms while it moves for 400.
  const [isUp, setIsUp] = useState(false)

  // Reads the latest props without making them dependencies, so a new inline `onClose` doesn't
  // restart the sequence. It returns the closing timer for the cleanup.
  const handleArrival = useEffectEvent(() => {
    const { id, onSeen, closeTimeout, onClose } = props
    // This timer isn't cleared: a message that has appeared was seen, even if it is removed before `onSeen`.
    if (onSeen) setTimeout(() => onSeen(id), SEEN_DELAY)
    if (!closeTimeout || !onClose) return
    // If the owner keeps the same message, the effect doesn't run again, so clearing `shown` here
    // is what removes the text.
    return setTimeout(() => {
      onClose()
      setShown(undefined)
    }, closeTimeout)
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: each message starts this once.
  useEffect(() => {
    // With a `closeTimeout` of 3000, the text changes at 400 ms, rises from 500 to 1000, is
    // reported as seen at 1300 and closes at 4000. `closing` is set only at 1000, so the cleanup
    // reads it late.
    let closing: ReturnType<typeof setTimeout> | undefined
    setIsUp(false)
    const changing = setTimeout(() => setShown({ message, theme }), DROP)
    const rising = setTimeout(() => setIsUp(true), DROP + HIDDEN)
    const arriving = setTimeout(
      () => {
        closing = handleArrival()
      },
      DROP + HIDDEN + RISE,
    )
    return () => {
      // A timer that has fired, or was never set, can be cleared without effect.
      for (const timer of [changing, rising, arriving, closing]) clearTimeout(timer)
    }
  }, [message])

  // Uses the drawn text, so a message is announced when it replaces the old one, not while that
  // still drops.
  useAnnouncement(shown?.message)
  if (!shown?.message) return null
  // Takes the theme from `shown`, so the outgoing message keeps its colours.
  const { background, color, icon } = looks[shown.theme ?? 'success'] ?? looks.success
  return (
    <View style={styles.layer}>
      <TransitionView
        to={{ transform: [{ translateY: isUp ? 0 : height }] }}
        duration={isUp ? RISE : DROP}
      >
        <TransitionView to={{ opacity: isUp ? 1 : 0 }} duration={isUp ? 0 : FADE}>
          <View
            accessibilityRole="alert"
            accessibilityLiveRegion={Platform.OS === 'web' ? 'polite' : 'none'}
            style={[styles.box, { backgroundColor: background }, style]}
          >
            <Icon name={icon} size={16} color={color} />
            <Text numberOfLines={2} allowFontScaling={false} style={[styles.text, { color }]}>
              {shown.message}
            </Text>
          </View>
        </TransitionView>
      </TransitionView>
    </View>
  )
}

const { spacing } = units

/**
 * The layer lets touches through to the content beneath. Its bottom is at least 10 on Android: an
 * inset of 0 gives 10, one of 34 gives 34.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: Math.max(Platform.OS === 'android' ? 10 : 0, units.size.bottomInset),
    alignItems: 'center',
    zIndex: 1000,
    pointerEvents: 'none',
  },
  box: {
    ...centered,
    flexDirection: 'row',
    minWidth: 226,
    minHeight: 36,
    paddingVertical: spacing,
    paddingHorizontal: 2 * spacing,
    borderRadius: units.borderRadiusMax,
  },
  text: { ...font.bodyS, flexShrink: 1, marginLeft: spacing / 2 },
})
