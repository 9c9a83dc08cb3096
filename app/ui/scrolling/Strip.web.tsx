import { type ComponentProps, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SideButton } from '../buttons/SideButton'
import type * as phone from './Strip'

/** How far an arrow scrolls, as a share of the visible width. */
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
      <div style={{ maskImage: fade(more) }}>{children}</div>
      {more.before && <Arrow name="chevronLeft" side="left" onPress={() => move(-1)} />}
      {more.after && <Arrow name="chevronRight" side="right" onPress={() => move(1)} />}
    </View>
  )
}

/** The row fades out under an arrow: half a word beside it looks broken. */
function fade({ before, after }: { before: boolean; after: boolean }) {
  if (!before && !after) return
  const [left, right] = [before, after].map((hasArrow) => (hasArrow ? 'transparent' : 'black'))
  return `linear-gradient(to right, ${left} 28px, black 72px calc(100% - 72px), ${right} calc(100% - 28px))`
}

const findRow = (frame: HTMLElement) =>
  [...frame.querySelectorAll<HTMLElement>('*')].find((element) =>
    ['auto', 'scroll'].includes(getComputedStyle(element).overflowX),
  )

const Arrow = (arrow: Pick<ComponentProps<typeof SideButton>, 'name' | 'side' | 'onPress'>) => (
  <SideButton {...arrow} aria-hidden focusable={false} label="" />
)

const styles = StyleSheet.create({ frame: { alignSelf: 'stretch' } })
