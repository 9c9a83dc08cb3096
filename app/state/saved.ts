/** The slices that outlive the app, by key. Each reads its own part on `REHYDRATE`. */
export interface SavedState {
  readonly [key: string]: unknown
}
