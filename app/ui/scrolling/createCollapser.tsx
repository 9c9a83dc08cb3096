import type { ComponentType } from 'react'
import { getDisplayName } from '../getDisplayName'
import { type SharedNumber, useInterpolated } from './sharedNumber'
import { type Collapser, useCollapser } from './useCollapser'

export type CollapserProps = Collapser & {
  /** Moves the bar out over its edge. */
  collapserTranslate: SharedNumber
  collapserOpacity: SharedNumber
}

/**
 * Collapses a bar of this height while a list is scrolled down, and brings it back as soon as it is scrolled up.
 * The component gives `onScroll` to its `AnimatedList`, and draws the bar as a `MovingView`.
 */
export function createCollapser<Own extends object>(
  Component: ComponentType<Own & CollapserProps>,
  height: number,
) {
  function WithCollapser(props: Own) {
    const collapser = useCollapser(height)
    const { clampedScroll } = collapser
    return (
      <Component
        {...props}
        {...collapser}
        collapserTranslate={useInterpolated(clampedScroll, [0, height], [0, -height])}
        collapserOpacity={useInterpolated(clampedScroll, [0, height], [1, 0])}
      />
    )
  }
  WithCollapser.displayName = `Collapser(${getDisplayName(Component)})`
  return WithCollapser
}
