import { Activity, type ReactElement, useCallback, useEffect, useEffectEvent, useRef } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { leaveRoute } from '../../core/actions'
import { colors } from '../../core/colors'
import { useBackPress, useIsInSight } from '../../core/navigation/focus'
import type { ScreenRoute } from '../../core/navigation/state'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { isToggleOpen } from '../../state/toggles'
import { IconButton } from '../../ui/buttons/IconButton'
import { centered } from '../../ui/theme/centered'
import { units } from '../../ui/theme/units'
import { StoryFrame, useStoryFrame } from './frame'
import { BrandMark, ShareButton, SharedMark } from './marks'
import { ProgressIndicator } from './ProgressIndicator'
import { reportPage, reportScreen } from './reports'
import { usePageSharing } from './usePageSharing'
import { usePlayer } from './usePlayer'
import { useStoryKeys } from './useStoryKeys'
import { findZone, type Zone } from './zones'

/** One page of a story. */
export type StoryItemRecord = {
  /** Only "component" is shown. */
  type: string
  component: ReactElement
  /** A page is only reported to analytics if it has all three. */
  tracking_category?: string
  tracking_label?: string
  tracking_property?: string
  /** Hides the share button. */
  hide_share?: boolean
  /** Shows the logo with the name, instead of the icon alone. */
  new_brand?: boolean
  /** "dark" stands for dark icons on a light page. */
  theme?: 'light' | 'dark'
  /** The colour of the progress bars, and of the share icon. */
  highlight_color?: string
}

type Props = {
  items: readonly StoryItemRecord[]
  /** Milliseconds for each page. */
  timeoutMs?: number
  /** The route of the story's screen, which is left at the end. */
  route: ScreenRoute
}

/** Points that a finger may move and still tap. */
const TOUCH_SLOP = 20

/** Plays pages one after the other. Taps at the sides step through them, and one in the middle pauses. */
export function StoriesViewer({ items, timeoutMs = 5000, route }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const page = useRef<View>(null)
  const { isSharing, share } = usePageSharing(page)
  const isCovered = useIsCovered()
  const isHeld = isCovered || isSharing
  const { index, isPaused, isRunning, changeItem, togglePause, resume } = usePlayer({
    count: items.length,
    timeoutMs,
    isHeld,
    onEnd: () => close(),
  })
  const item = items[index]
  const press: Readonly<Record<Zone, () => void>> = {
    back: () => changeItem(-1),
    pause: togglePause,
    next: () => changeItem(1),
  }
  useStoryKeys({ isActive: !isCovered, onStep: changeItem, onPause: togglePause })

  const close = useCallback(() => {
    dispatch(leaveRoute(route.key))
    reportPage(item, 'close')
  }, [dispatch, route.key, item])
  useBackPress(close)

  const handleShown = useEffectEvent(() => {
    reportPage(item, route.params?.['trigger'])
    reportScreen(item)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page is reported.
  useEffect(() => handleShown(), [index])

  async function handleShare() {
    if (!(await share())) return
    resume()
    reportPage(item, 'share')
  }

  const { width, height, left, scale } = useStoryFrame()
  const start = useRef<{ pageX: number; pageY: number }>(undefined)
  function handleTap({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    // To phones a swipe is a press, too. One to the left ends where a tap goes back.
    const { current: from } = start
    start.current = undefined
    // A browser doesn't tell where a click began that takes the focus from elsewhere.
    if (from && Math.hypot(pageX - from.pageX, pageY - from.pageY) > TOUCH_SLOP) return
    const zone = findZone({ x: (pageX - left) / scale / width, y: pageY / scale / height })
    if (zone) press[zone]()
  }

  const { hide_share, theme, highlight_color } = item ?? {}
  const ink = theme === 'dark' ? colors.neutralShadow : colors.neutralWhite
  return (
    <StoryFrame>
      {/* It lies around everything, and takes the touches that no button within it takes. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPressIn={({ nativeEvent }) => {
          start.current = nativeEvent
        }}
        onPress={handleTap}
        style={styles.whole}
      >
        <Steps isPaused={isPaused} press={press} />
        {/* The next page is drawn ahead, out of sight: that prefetches its photographs. */}
        {items.slice(index, index + 2).map((content, ahead) => (
          <Activity
            // biome-ignore lint/suspicious/noArrayIndexKey: a page may have no label.
            key={`${index + ahead} ${content.tracking_label}`}
            mode={ahead ? 'hidden' : 'visible'}
          >
            <View ref={page} collapsable={false} style={styles.page}>
              <StoryItem content={content} />
              {!content.hide_share && <SharedMark item={content} />}
            </View>
          </Activity>
        ))}
        {item && <BrandMark item={item} />}
        <View style={styles.head}>
          <ProgressIndicator
            currentIdx={index}
            totalCount={items.length}
            isPaused={!isRunning}
            timeoutMs={timeoutMs}
            backgroundColor={highlight_color}
          />
          <IconButton
            name="close"
            label={t('common.close')}
            size="large"
            color={ink}
            onPress={close}
            style={styles.close}
          />
        </View>
        {item && !hide_share && (
          <ShareButton item={item} isBusy={isSharing} onPress={handleShare} />
        )}
      </Pressable>
    </StoryFrame>
  )
}

export const StoryItem = ({ content: { type, component } }: { content: StoryItemRecord }) =>
  type === 'component' ? component : null

/** The tap zones as buttons for screen readers. They lie beneath the page, where fingers don't reach them. */
function Steps({
  isPaused,
  press,
}: {
  isPaused: boolean
  press: Readonly<Record<Zone, () => void>>
}) {
  const t = useTranslation()
  const steps = [
    ['back', t('stories.previous')],
    ['pause', t(isPaused ? 'stories.resume' : 'stories.pause')],
    ['next', t('common.next')],
  ] as const
  return (
    <View style={styles.steps}>
      {steps.map(([zone, label]) => (
        <Pressable
          key={zone}
          accessibilityRole="button"
          accessibilityLabel={label}
          tabIndex={-1}
          onPress={press[zone]}
          style={styles.step}
        />
      ))}
    </View>
  )
}

/** Whether another screen, a prompt or another app is in front of the story. */
function useIsCovered() {
  const isPrompted = useSelector(
    (state: AppState) => isToggleOpen(state, 'upload') || isToggleOpen(state, 'wifi_warning'),
  )
  return !useIsInSight() || isPrompted
}

const styles = StyleSheet.create({
  whole: { flex: 1, cursor: 'auto' },
  page: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: colors.blacker },
  head: { position: 'absolute', top: units.size.statusBar + 16, left: 8, right: 8, gap: 16 },
  close: { ...centered, alignSelf: 'flex-end', width: 40, height: 40 },
  steps: { position: 'absolute', top: '10%', bottom: '20%', width: '100%', flexDirection: 'row' },
  step: { flex: 1 },
})
