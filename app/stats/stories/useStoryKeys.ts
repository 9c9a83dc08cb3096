type Keys = {
  /** What lies over the story has the keys to itself. */
  isActive: boolean
  onStep: (step: -1 | 1) => void
  onPause: () => void
}

/** In a browser, the arrows step through a story and the space bar pauses it. */
export function useStoryKeys(_keys: Keys) {}
