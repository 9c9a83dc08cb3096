type Keys = {
  /** `false` while something lies over the story, and takes the keys itself. */
  isActive: boolean
  onStep: (step: -1 | 1) => void
  onPause: () => void
}

/** In a browser, the arrows step through a story and the space bar pauses it. */
export function useStoryKeys(_keys: Keys) {}
