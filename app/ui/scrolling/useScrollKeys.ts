/** In a browser, the keys that scroll a page do so for what `onKey` moves, or for the sheet that lies over it. */
export function useScrollKeys(_onKey: (distance: number) => void, _isWanted?: boolean) {}
