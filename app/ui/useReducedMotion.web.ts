import type * as phone from './useReducedMotion'

export const useReducedMotion: typeof phone.useReducedMotion = () =>
  matchMedia('(prefers-reduced-motion: reduce)').matches
