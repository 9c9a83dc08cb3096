import {
  Extrapolation,
  interpolate,
  makeMutable,
  type SharedValue,
  useDerivedValue,
} from 'react-native-reanimated'

/** A number that changes without drawing anything again: a `MovingView` follows it by itself. */
export type SharedNumber = Pick<SharedValue<number>, 'get' | 'addListener' | 'removeListener'>

export const makeSharedNumber = (value: number): SharedNumber & { set: (value: number) => void } =>
  makeMutable(value)

/** Follows `moving` in proportion: at `from[0]` it is `to[0]`, at `from[1]` `to[1]`, and never beyond. */
export const useMapped = (
  moving: SharedNumber,
  from: readonly [number, number],
  to: readonly [number, number],
): SharedNumber => useDerivedValue(() => interpolate(moving.get(), from, to, Extrapolation.CLAMP))
