import { getWindow, onWindowChange } from './device'
import { isBrowserLandscape } from './metrics'
import { hasMouse } from './mouse'
import type * as phone from './orientation'

/** Browsers report the screen's orientation; what counts is the page's shape. A low window on a desktop is no phone. */
export const getOrientation: typeof phone.getOrientation = async () =>
  isBrowserLandscape(getWindow()) && !hasMouse() ? 'LANDSCAPE-LEFT' : 'PORTRAIT'

export const onOrientationChange: typeof phone.onOrientationChange = onWindowChange

/** A page can't lock the orientation: its layouts must work in any shape. */
export const lockPortrait: typeof phone.lockPortrait = () => () => {}
