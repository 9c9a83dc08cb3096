import { useMemo } from 'react'
import type * as phone from './sharedNumber'

/** Doesn't use the phones' animation package: Home needs this module, and must load fast. */
export function makeSharedNumber(value: number) {
  const listeners = new Map<number, (value: number) => void>()
  return {
    get: () => value,
    set(next: number) {
      if (next === value) return
      value = next
      for (const listener of listeners.values()) listener(value)
    },
    addListener: (id: number, listener: (value: number) => void) =>
      void listeners.set(id, listener),
    removeListener: (id: number) => void listeners.delete(id),
  }
}

export const useInterpolated: typeof phone.useInterpolated = (
  number,
  [from, until],
  [first, last],
) =>
  useMemo(() => {
    const map = (value: number) => {
      const share = Math.min(Math.max((value - from) / (until - from), 0), 1)
      return first + share * (last - first)
    }
    return {
      get: () => map(number.get()),
      addListener: (id, listener) => number.addListener(id, (value) => listener(map(value))),
      removeListener: number.removeListener,
    }
  }, [number, from, until, first, last])
