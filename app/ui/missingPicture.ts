import type { SyntheticEvent } from 'react'

type PictureEvent = SyntheticEvent<HTMLImageElement>

/** One shared listener, which searches the page: one for each picture would keep closed screens in memory. */
function fetchAgain() {
  for (const picture of document.images)
    if (picture.complete && picture.naturalWidth === 0) picture.setAttribute('src', picture.src)
}

/**
 * For `<img>` elements: hides a picture that can't be fetched, where the browser would draw a broken image, and fetches
 * it again when a lost connection returns.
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
