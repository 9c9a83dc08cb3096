/**
 * Defines two window actions, each a type string with the shape of its data, and the creators that
 * build them. The creators put the data's fields directly beside `type`, not under `payload`.
 */
export const WINDOW_RESIZE = '@@window/resize'
export const WINDOW_ORIENTATION = '@@window/orientation'

export interface WindowActions {
  [WINDOW_RESIZE]: { width: number; height: number }
  /** The orientations as the platform names them, such as "LANDSCAPE-LEFT". */
  [WINDOW_ORIENTATION]: { uiOrientation: string; deviceOrientation: string; isLandscape: boolean }
}

export const storeDimensions = ({ width, height }: WindowActions[typeof WINDOW_RESIZE]) =>
  ({ type: WINDOW_RESIZE, width, height }) as const
export const storeOrientation = (orientation: WindowActions[typeof WINDOW_ORIENTATION]) =>
  ({ type: WINDOW_ORIENTATION, ...orientation }) as const
