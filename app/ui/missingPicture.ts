import type { SyntheticEvent } from 'react'
import { retryDelays } from './retryDelays'

type PictureEvent = SyntheticEvent<HTMLImageElement>

/** How often each picture has failed since the connection was last lost. */
const failures = new WeakMap<HTMLImageElement, number>()

function fetchAgain(picture: HTMLImageElement) {
  const isMissing = picture.isConnected && picture.complete && picture.naturalWidth === 0
  if (isMissing) picture.setAttribute('src', picture.src)
}

/** One shared listener, which searches the page: one for each picture would keep closed screens in memory. */
function fetchAllAgain() {
  for (const picture of document.images) {
    failures.delete(picture)
    fetchAgain(picture)
  }
}

/**
 * For `<img>` elements: hides a picture that can't be fetched, where the browser would draw a broken image, and fetches
 * it again after a while, and when a lost connection returns.
 */
export const missingPicture = {
  onError({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = '0'
    addEventListener('online', fetchAllAgain, { once: true })
    const count = failures.get(picture) ?? 0
    failures.set(picture, count + 1)
    const delay = retryDelays[count]
    if (delay) setTimeout(fetchAgain, delay, picture)
  },
  onLoad({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = ''
    failures.delete(picture)
  },
}
