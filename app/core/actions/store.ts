import type { SavedState } from '../../state/saved'
import type { None } from './shapes'

export const FLUSH = '@@store/flush'
export const REHYDRATE = 'persist/REHYDRATE'

export interface StoreActions {
  /** Forgets the session and everything loaded; keeps the settings. */
  [FLUSH]: None
  /**
   * Brings back what was saved: once per start, and again for what a slow storage gives later. Slices that were never
   * saved or were damaged are missing.
   */
  [REHYDRATE]: { payload: SavedState }
}
