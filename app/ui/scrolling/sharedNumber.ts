import {
  Extrapolation,
  interpolate,
  makeMutable,
  type SharedValue,
  useDerivedValue,
} from 'react-native-reanimated'

/** A shared value: it changes without a render, and a `MovingView` follows it by itself. */
export type SharedNumber = Pick<SharedValue<number>, 'get' | 'addListener' | 'removeListener'>

export const makeSharedNumber = (value: number): SharedNumber & { set: (value: number) => void } =>
  makeMutable(value)

/** `number`, mapped from one range to another and clamped there. */
export const useInterpolated = (
  number: SharedNumber,
  from: readonly [number, number],
  to: readonly [number, number],
): SharedNumber => useDerivedValue(() => interpolate(number.get(), from, to, Extrapolation.CLAMP))
