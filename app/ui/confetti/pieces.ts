import { range } from 'es-toolkit'
import { StyleSheet, type ViewStyle } from 'react-native'
import { colors } from '../../core/colors'
import type { WindowSize } from '../../platform/metrics'

const COUNT = 250
export const size = { width: 10, height: 5 }
/** Milliseconds of the whole fall. */
export const FALL = 4000

const palette = [
  colors.primary,
  colors.activeHighlight,
  colors.blue,
  colors.red,
  colors.pink,
  '#FFE66D',
  '#01BBE9',
  '#F7EA1A',
]

export type ConfettiProps = {
  /** Called when all pieces have fallen, or when the confetti was removed before that. */
  onEnd?: () => void
  /** Without a width and a height, the confetti covers the window. */
  style?: ViewStyle & Partial<WindowSize>
}

export type Path = readonly [from: number, to: number]
/** A rotation from a random angle, by at least `least` full turns and at most `more` turns beyond that. */
function turns(least: number, more: number): Path {
  const from = Math.random() * 360
  return [from, from + 360 * (least + Math.random() * more)]
}

/** Gives each piece a random path, from above the covered view to below it. */
export function makePieces({ width, height }: WindowSize) {
  const margin = size.width
  return range(COUNT).map((index) => ({
    index,
    look: { backgroundColor: palette[index % palette.length] ?? colors.primary },
    x: [Math.random() * width, Math.random() * width] as Path,
    y: [-margin - Math.random() * height, height + margin + Math.random() * height] as Path,
    /** Degrees in the plane, and about the horizontal axis. */
    turn: turns(2, 8),
    tilt: turns(1, 19),
  }))
}

export const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 10, pointerEvents: 'none' },
  piece: { position: 'absolute', left: 0, top: 0, ...size, borderRadius: 7 },
})
