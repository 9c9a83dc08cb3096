import type * as phone from './isKeyFocus'

export const isKeyFocus: typeof phone.isKeyFocus = (target) =>
  target instanceof Element && target.matches(':focus-visible')
