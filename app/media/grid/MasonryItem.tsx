/*
 * Draws a pressable tile whose height follows from its width and the natural proportions of its
 * content, through a function that other code can also use to know that height beforehand.
 */
import type { ReactNode } from 'react'
import { Ripple } from '../../ui/Ripple'
import { units } from '../../ui/theme/units'

/** The natural size of what a tile shows. */
export type Proportions = { readonly width: number; readonly height: number }

type Props = Proportions & {
  label?: string
  color?: string
  tileWidth: number
  onPress: () => void
  children: ReactNode
}

/**
 * Scales the height by tileWidth / width: 400 x 300 in a tile 200 wide gives 150. A zero or
 * negative side gives a square, which also avoids a division by zero.
 */
export const getMasonryHeight = ({ width, height }: Proportions, tileWidth: number) =>
  width > 0 && height > 0 ? (tileWidth * height) / width : tileWidth

/** A tile with the proportions of its content. */
export const MasonryItem = ({ label, color, tileWidth, onPress, children, ...size }: Props) => (
  <Ripple
    rippleColor={color}
    accessibilityLabel={label}
    style={{
      width: tileWidth,
      height: getMasonryHeight(size, tileWidth),
      borderRadius: units.borderRadius,
      backgroundColor: color,
    }}
    onPress={onPress}
  >
    {children}
  </Ripple>
)
