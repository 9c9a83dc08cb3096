import { getWindow, onWindowChange } from './device'
import { isBrowserLandscape } from './metrics'
import { hasMouse } from './mouse'
import type * as phone from './orientation'

/** A browser reports how the screen stands; what counts is the shape of the page. A low one on a desktop is no phone. */
export const getOrientation: typeof phone.getOrientation = async () =>
  isBrowserLandscape(getWindow()) && !hasMouse() ? 'LANDSCAPE-LEFT' : 'PORTRAIT'

export const onOrientationChange: typeof phone.onOrientationChange = onWindowChange

/** A page can't hold a screen: its layouts have to do in any shape. */
export const lockPortrait: typeof phone.lockPortrait = () => () => {}
