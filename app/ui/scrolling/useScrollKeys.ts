/** How far a key scrolls a list of which this much shows: upwards it is less than 0. */
export type GetDistance = (shownHeight: number) => number

/** In a browser, the keys that scroll a page do so for what `onKey` moves, or for the sheet that lies over it. */
export function useScrollKeys(_onKey: (getDistance: GetDistance) => void, _isWanted?: boolean) {}
