/*
 * Keeps the size and the orientation of the window in the state, each updated by its own action.
 * `isLandscape` arrives with the orientation and is not derived from width and height, so a resize
 * alone leaves it as it was.
 */
import { WINDOW_ORIENTATION, WINDOW_RESIZE } from '../core/actions'
import type { AppState } from '.'
import { connect } from './connect'
import { overlay } from './records'
import { lasting, slice } from './slice'

export type Window = {
  readonly width: number
  readonly height: number
  /** The orientations as the platform names them, such as "LANDSCAPE-LEFT". */
  readonly uiOrientation: string
  readonly deviceOrientation: string
  /** Layouts use their wide form. */
  readonly isLandscape: boolean
}

/**
 * Width and height are 0 until the first resize is reported.
 */
export const window = slice<Window>(
  { width: 0, height: 0, uiOrientation: '', deviceOrientation: '', isLandscape: false },
  {
    ...lasting,
    // The fields are picked by name, so that nothing else of the action gets into the state.
    [WINDOW_RESIZE]: (state, { width, height }) => overlay(state, { width, height }),
    [WINDOW_ORIENTATION]: (state, { uiOrientation, deviceOrientation, isLandscape }) =>
      overlay(state, { uiOrientation, deviceOrientation, isLandscape }),
  },
)

export const isLandscape = (state: AppState) => state.window.isLandscape

export const connectWindow = connect((state: AppState) => state.window)
