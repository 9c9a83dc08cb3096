import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Route } from '../../core/navigation/state'
import { canScroll } from '../../ui/scrolling/canScroll'
import { getShownHeight } from '../../ui/scrolling/getShownHeight'
import { isKeyFocus } from '../../ui/scrolling/isKeyFocus'
import { useScrollKeys } from '../../ui/scrolling/useScrollKeys'
import type { LayersProps, StackProps } from './layers.types'

/** One screen over the other. Covered ones keep their place in the layout, and so their scroll positions. */
export const StackLayers = ({ routes, active, draw }: StackProps) => (
  <View style={styles.layers}>
    {routes.map((route, index) => (
      <Layer key={route.key} route={route} isShown={route.key === active} takesFocus={index > 0}>
        {draw(route)}
      </Layer>
    ))}
  </View>
)

export const TabLayers = ({ routes, active, draw }: LayersProps) => (
  <View style={styles.layers}>
    {routes.map((route) => (
      <Layer key={route.key} route={route} isShown={route.key === active}>
        {draw(route)}
      </Layer>
    ))}
  </View>
)

type LayerProps = { route: Route; isShown: boolean; takesFocus?: boolean; children: ReactNode }

/** Moves the focus into a screen that opens, and back to where it was in one that shows again. */
function Layer({ route, isShown, takesFocus, children }: LayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  const left = useRef<Element | null>(null)
  const isLeftByMouse = useRef(false)

  useLayoutEffect(() => {
    const element = layer.current
    if (!isShown || !element) return
    const target = left.current ?? (takesFocus ? element : null)
    if (target instanceof HTMLElement && !element.contains(document.activeElement)) {
      target.focus({ preventScroll: true })
      // The space bar must scroll, not press the last button again. The Tab key still goes on from that button.
      if (target !== element && isLeftByMouse.current) target.blur()
    }
    return () => {
      left.current = element.contains(document.activeElement) ? document.activeElement : null
      isLeftByMouse.current = !isKeyFocus(left.current)
      // A caret in a hidden screen has no position, and the browser would search for it in each frame.
      const selection = getSelection()
      if (element.contains(selection?.anchorNode ?? null)) selection?.removeAllRanges()
    }
  }, [isShown, takesFocus])

  // The innermost layer is the screen itself.
  const isScreen = !route.routes
  useScrollKeys((getDistance) => {
    const scroller = layer.current && findScroller(layer.current)
    if (scroller) scroller.scrollTop += getDistance(getShownHeight(scroller))
  }, isShown && isScreen)

  return (
    <div
      ref={layer}
      // A landmark, to which screen readers can jump.
      role={isScreen ? 'main' : undefined}
      tabIndex={-1}
      style={isShown ? shown : covered}
    >
      {children}
    </div>
  )
}

/** The scrollable element in the middle of a screen. */
function findScroller(screen: HTMLElement) {
  const { x, y, width, height } = screen.getBoundingClientRect()
  return document
    .elementsFromPoint(x + width / 2, y + height / 2)
    .find((element) => screen.contains(element) && canScroll(element))
}

const shown: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
}
const covered: CSSProperties = { ...shown, visibility: 'hidden' }

const styles = StyleSheet.create({ layers: { flex: 1 } })
