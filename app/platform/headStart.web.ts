import type * as phone from './headStart'

// `app/shell/start/page` has the other half of this.

declare global {
  var prefetched: Map<string, Promise<Response>> | undefined
}

export const takePrefetched: typeof phone.takePrefetched = (url) => {
  const answer = globalThis.prefetched?.get(url)
  globalThis.prefetched?.delete(url)
  return answer
}

/** Milliseconds after which the placeholder goes, even if the app hasn't drawn its photographs yet. */
const COVER_TIMEOUT = 3000

export const takeOver: typeof phone.takeOver = () => {
  const cover = document.getElementById('cover')
  if (!cover) return

  const shown = new Set(Array.from(cover.querySelectorAll('img'), ({ src }) => src))
  const findOwn = () =>
    Array.from(document.querySelectorAll<HTMLImageElement>('#root img')).filter(({ src }) =>
      shown.has(src),
    )
  function uncover() {
    observer.disconnect()
    clearTimeout(timer)
    cover?.remove()
  }
  const uncoverWhenDrawn = () => {
    const own = findOwn()
    if (own.length === 0 && shown.size > 0) return
    observer.disconnect()
    Promise.allSettled(own.map((image) => image.decode())).then(uncover)
  }
  const observer = new MutationObserver(uncoverWhenDrawn)
  const timer = setTimeout(uncover, COVER_TIMEOUT)
  observer.observe(document.body, { childList: true, subtree: true })
  uncoverWhenDrawn()
}

export const prepareNextStart: typeof phone.prepareNextStart = (language = '') => {
  try {
    localStorage.setItem('visitor', language)
  } catch {
    // Storage is full or forbidden: the next start is like a first one.
  }
}

/** Counts from the request of the page. */
export const getEarlierWait: typeof phone.getEarlierWait = () => performance.now()
