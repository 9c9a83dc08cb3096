/** In a browser, the keys that scroll a page do so for what `onKey` moves, unless they are meant for something else. */
export function useScrollKeys(_onKey: (distance: number) => void, _isWanted?: boolean) {}
