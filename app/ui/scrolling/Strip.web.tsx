import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { IconButton } from '../buttons/IconButton'
import { centered } from '../theme/centered'
import { RadiusValues, units } from '../theme/units'
import type * as phone from './Strip'

/** How much of what shows an arrow moves on. */
const STEP = 0.8

/**
 * A plain mouse can't scroll sideways: it gets an arrow at each end beyond which there is more. The keyboard walks from
 * one thing to the next by itself.
 */
export function Strip({ children }: ComponentProps<typeof phone.Strip>) {
  const frame = useRef<View>(null)
  const [more, setMore] = useState({ before: false, after: false })

  useEffect(() => {
    const element: unknown = frame.current
    if (!(element instanceof HTMLElement) || !matchMedia('(hover: hover)').matches) return
    const look = () => {
      const row = findRow(element)
      const before = row !== undefined && row.scrollLeft > 1
      const after = row !== undefined && row.scrollLeft + row.clientWidth < row.scrollWidth - 1
      setMore((held) => (held.before === before && held.after === after ? held : { before, after }))
    }
    // The row comes when its list has loaded, and grows with each page.
    element.addEventListener('pointermove', look)
    element.addEventListener('scroll', look, { capture: true, passive: true })
    return () => {
      element.removeEventListener('pointermove', look)
      element.removeEventListener('scroll', look, { capture: true })
    }
  }, [])

  const move = (direction: 1 | -1) => {
    const element: unknown = frame.current
    const row = element instanceof HTMLElement ? findRow(element) : undefined
    row?.scrollBy({ left: direction * STEP * row.clientWidth, behavior: 'smooth' })
  }
  return (
    <View ref={frame} style={styles.frame}>
      {children}
      {more.before && <Arrow name="chevronLeft" side="left" onPress={() => move(-1)} />}
      {more.after && <Arrow name="chevronRight" side="right" onPress={() => move(1)} />}
    </View>
  )
}

const findRow = (frame: HTMLElement) =>
  [...frame.querySelectorAll<HTMLElement>('*')].find((element) =>
    ['auto', 'scroll'].includes(getComputedStyle(element).overflowX),
  )

type ArrowProps = {
  name: ComponentProps<typeof IconButton>['name']
  side: 'left' | 'right'
  onPress: () => void
}

const Arrow = ({ name, side, onPress }: ArrowProps) => (
  <View aria-hidden style={[styles.place, { [side]: units.spacing }]}>
    <IconButton
      name={name}
      label=""
      focusable={false}
      size="small"
      style={styles.arrow}
      onPress={onPress}
    />
  </View>
)

const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch' },
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  arrow: {
    ...centered,
    width: 40,
    height: 40,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
  },
})
