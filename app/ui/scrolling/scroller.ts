/** Moves a list or a grid, on phones and in browsers. */
export type Scroller = { scrollTo: (place: { y: number; animated: boolean }) => void }

/** What lists and scroll views give as their `ref`. */
export type Scrollable =
  Scroller | { scrollToOffset: (place: { offset: number; animated: boolean }) => void }

export const toScroller = (list: Scrollable): Scroller =>
  'scrollToOffset' in list
    ? { scrollTo: ({ y, animated }) => list.scrollToOffset({ offset: y, animated }) }
    : list
