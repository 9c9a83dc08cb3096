/*
 * Turns touches on a list into one shared number from 0 to `WAY`, from which both the position and
 * the opacity of the disc follow. The listeners write it while a finger pulls, and a release at
 * the full `WAY` calls `onPull`. From then on `isRefreshing` decides: the disc stays down while it
 * is true and goes back up when it turns false.
 */
import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Icon } from '../../ui/Icon'
import { MovingView } from '../../ui/scrolling/MovingView'
import { makeSharedNumber, useInterpolated } from '../../ui/scrolling/sharedNumber'
import { Turning } from '../../ui/Turning'
import { centered } from '../../ui/theme/centered'
import { RadiusValues, units } from '../../ui/theme/units'

type Props = {
  /**
   * Must hold its element by the time the effects here run. The listeners are attached once per
   * ref object, so an element that is swapped in later isn't noticed.
   */
  list: RefObject<HTMLElement | null>
  isRefreshing: boolean
  /**
   * Expected to make `isRefreshing` true and later false. The disc waits at `WAY` after a long
   * pull, and that change is what sends it up again.
   */
  onPull: () => void
  /** The position from which the disc comes down. */
  top: number
}

/** How far the disc moves, in points. The finger moves twice as far. */
const WAY = 56

/** Pull to refresh, which browsers lack: a disc comes down with a finger that pulls at the top of a list. */
export function PullDisc({ list, isRefreshing, onPull, top }: Props) {
  const t = useTranslation()
  const [pull] = useState(() => makeSharedNumber(0))
  const opacity = useInterpolated(pull, [0, WAY], [0, 1])
  // At 0 the disc is transparent and 28 points above `top`; at 56 it is opaque and `units.spacing`
  // below it.
  const translateY = useInterpolated(pull, [0, WAY], [-WAY / 2, units.spacing])
  // Also brings the disc down for a refresh that began without a pull.
  useEffect(() => pull.set(isRefreshing ? WAY : 0), [pull, isRefreshing])

  // An effect event, so the listeners, attached only once, still see the latest `isRefreshing` and
  // `onPull`.
  const handleEnd = useEffectEvent(() => {
    // Read before the next line overwrites the number.
    const isLong = pull.get() >= WAY
    pull.set(isRefreshing || isLong ? WAY : 0)
    if (isLong) onPull()
  })
  const handleMove = useEffectEvent((distance: number) => {
    // A finger that moved 60 points gives 30, one that moved 200 gives 56, and an upward move
    // gives 0. During a refresh the disc keeps its place.
    if (!isRefreshing) pull.set(Math.max(0, Math.min(distance / 2, WAY)))
  })
  useEffect(() => {
    const element = list.current
    if (!element) return
    let start: Touch | undefined
    const begin = ({ touches }: TouchEvent) => {
      // A pull starts with a single finger and the list at its top. Some browsers report a
      // negative `scrollTop` while the list bounces, hence `<=`.
      start = touches.length === 1 && element.scrollTop <= 0 ? touches[0] : undefined
    }
    const move = ({ touches: [finger] }: TouchEvent) => {
      if (!start || !finger) return
      const distance = finger.clientY - start.clientY
      const isSideways = Math.abs(finger.clientX - start.clientX) > Math.abs(distance)
      // Passes on 0 instead of returning, so that a disc that is partly down goes back: 30 points
      // across and 20 down counts as sideways.
      handleMove(isSideways || element.scrollTop > 0 ? 0 : distance)
    }
    const end = () => {
      if (start) handleEnd()
      start = undefined
    }
    const listening = new AbortController()
    // Passive listeners can't block scrolling, so the browser needn't wait for them. The signal
    // removes all four at once.
    const options = { passive: true, signal: listening.signal }
    element.addEventListener('touchstart', begin, options)
    element.addEventListener('touchmove', move, options)
    element.addEventListener('touchend', end, options)
    element.addEventListener('touchcancel', end, options)
    return () => listening.abort()
  }, [list])

  return (
    <MovingView
      isSteady
      translateY={translateY}
      opacity={opacity}
      pointerEvents="none"
      accessibilityRole={isRefreshing ? 'progressbar' : undefined}
      accessibilityLabel={isRefreshing ? t('common.loading') : undefined}
      aria-hidden={!isRefreshing}
      style={[styles.place, { top }]}
    >
      <Turning isTurning={isRefreshing} style={styles.disc}>
        <Icon name="refresh" size={units.size.icon.default} color={colors.white} />
      </Turning>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  disc: {
    ...centered,
    width: 40,
    height: 40,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.blacker,
  },
})
