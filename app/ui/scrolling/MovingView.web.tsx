import { type ComponentProps, useLayoutEffect, useRef } from 'react'
import { View, type ViewStyle } from 'react-native'
import type * as phone from './MovingView'

let lastId = 0

export function MovingView({
  translateY,
  opacity,
  isSteady = false,
  style,
  ...props
}: ComponentProps<typeof phone.MovingView>) {
  const view = useRef<View>(null)

  useLayoutEffect(() => {
    const element: unknown = view.current
    if (!(element instanceof HTMLElement)) return
    const move = () => {
      // A view with the keyboard focus in it stays visible.
      const isHeld = !isSteady && element.matches(':has(:focus-visible)')
      const strength = isHeld ? 1 : (opacity?.get() ?? 1)
      element.style.transform = `translateY(${isHeld ? 0 : (translateY?.get() ?? 0)}px)`
      element.style.opacity = `${strength}`
      element.style.pointerEvents = strength === 0 ? 'none' : ''
    }
    move()
    const id = ++lastId
    translateY?.addListener(id, move)
    opacity?.addListener(id, move)
    element.addEventListener('focusin', move)
    element.addEventListener('focusout', move)
    return () => {
      translateY?.removeListener(id)
      opacity?.removeListener(id)
      element.removeEventListener('focusin', move)
      element.removeEventListener('focusout', move)
    }
  }, [translateY, opacity, isSteady])

  return <View {...props} ref={view} style={[style, layer]} />
}

const layer: ViewStyle & { willChange: string } = { willChange: 'transform, opacity' }
