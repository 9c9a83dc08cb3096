import { type Keyframe, spring } from './motion'

/** How the parts of a slide come in, each from where `from` puts it: `<Moving motion={doEntryAnimation({ x: -110 })}>`. */
export const doEntryAnimation = (from: Keyframe, delay = 0) =>
  spring(from, { stiffness: 50, damping: 11 }, delay)
