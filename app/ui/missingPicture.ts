import type { SyntheticEvent } from 'react'

type PictureEvent = SyntheticEvent<HTMLImageElement>

/**
 * For pictures of a browser's page: one that can't be fetched leaves its place empty, where the browser would draw a
 * torn sheet, and comes when a lost connection returns.
 */
export const missingPicture = {
  onError({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = '0'
    const fetchAgain = () => picture.setAttribute('src', picture.src)
    addEventListener('online', fetchAgain, { once: true })
  },
  onLoad({ currentTarget: picture }: PictureEvent) {
    picture.style.opacity = ''
  },
}
