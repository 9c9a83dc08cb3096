import type { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { retryDelays } from './retryDelays'

/** Fetches a phone's picture again after a failure. `image` is the ref of its view, which lists recycle for others. */
export function usePictureRetry(uri: string) {
  const image = useRef<Image>(null)
  const [failed, setFailed] = useState({ uri, count: 0 })
  const count = failed.uri === uri ? failed.count : 0
  useEffect(() => {
    const delay = retryDelays[count - 1]
    if (!delay) return
    const timer = setTimeout(() => image.current?.reloadAsync(), delay)
    return () => clearTimeout(timer)
  }, [count])
  return { image, retryLater: () => setFailed({ uri, count: count + 1 }) }
}
