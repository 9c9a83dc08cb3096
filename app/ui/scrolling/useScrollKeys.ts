/** Returns how far a key scrolls, from the visible height of the list. A negative distance scrolls up. */
export type GetDistance = (shownHeight: number) => number

/** In a browser, the keys that scroll a page do so for what `onKey` moves, or for the sheet that lies over it. */
export function useScrollKeys(_onKey: (getDistance: GetDistance) => void, _isWanted?: boolean) {}
