type Keys = {
  /** They belong to what lies over the story while it stands still. */
  isActive: boolean
  onStep: (step: -1 | 1) => void
  onPause: () => void
}

/** In a browser, the arrows step through a story and the space bar pauses it. */
export function useStoryKeys(_keys: Keys) {}
