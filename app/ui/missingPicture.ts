import type { SyntheticEvent } from 'react'

type PictureEvent = SyntheticEvent<HTMLImageElement>

/** One function for all, which looks for them anew: listeners of their own would keep closed pages in memory. */
function fetchAgain() {
  for (const picture of document.images)
    if (picture.complete && picture.naturalWidth === 0) picture.setAttribute('src', picture.src)
}

/**
 * For pictures of a browser's page: one that can't be fetched leaves its place empty, where the browser would draw a
 * torn sheet, and comes when a lost connection returns.
 */
export const missingPicture = {
  onError({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = '0'
    addEventListener('online', fetchAgain, { once: true })
  },
  onLoad({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = ''
  },
}
