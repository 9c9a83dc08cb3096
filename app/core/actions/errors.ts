export const ERROR_CLEAR = '@@error/clear'

/** The forms whose last failure is kept. */
export type ErrorSection = 'auth' | 'me' | 'collections' | 'uploads'

export interface ErrorActions {
  /** Without an `index`, clears everything that is kept of the form. */
  [ERROR_CLEAR]: { section: ErrorSection; index?: number }
}

export const clearError = (section: ErrorSection, index?: number) =>
  ({ type: ERROR_CLEAR, section, index }) as const
