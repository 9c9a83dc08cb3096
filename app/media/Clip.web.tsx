import { useEffect, useRef } from 'react'
import { fits } from '../ui/fits'
import type * as phone from './Clip'

export const Clip: typeof phone.Clip = ({
  uri,
  poster,
  label,
  fit = 'cover',
  paused = false,
  controls = false,
  onFail,
}) => {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    const element = video.current
    if (!element) return
    element.src = uri
    // Otherwise the browser would go on loading a clip that nobody sees.
    return () => {
      element.removeAttribute('src')
      element.load()
    }
  }, [uri])
  // biome-ignore lint/correctness/useExhaustiveDependencies: another clip has to be started too.
  useEffect(() => {
    // A browser that saves power or data may refuse to play. Then the poster stays.
    if (paused) video.current?.pause()
    else video.current?.play().catch(() => {})
  }, [uri, paused])

  return (
    <video
      ref={video}
      poster={poster}
      aria-label={label}
      loop
      muted
      playsInline
      disableRemotePlayback
      controls={controls}
      onError={onFail}
      style={fits[fit]}
    />
  )
}
