import { getWindow, onWindowChange } from './device'
import { isBrowserLandscape } from './metrics'
import type * as phone from './orientation'

/** A browser reports how the screen stands; what counts is the shape of the page. */
export const getOrientation: typeof phone.getOrientation = async () =>
  isBrowserLandscape(getWindow()) ? 'LANDSCAPE-LEFT' : 'PORTRAIT'

export const onOrientationChange: typeof phone.onOrientationChange = onWindowChange

/** A page can't hold a screen: its layouts have to do in any shape. */
export const lockPortrait: typeof phone.lockPortrait = () => () => {}
