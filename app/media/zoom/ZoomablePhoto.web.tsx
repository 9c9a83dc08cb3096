import {
  type CSSProperties,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react'
import { useIsFocused } from '../../core/navigation/focus'
import { missingPicture } from '../../ui/missingPicture'
import { bindFingers } from './bindFingers'
import { bindKeys } from './bindKeys'
import { bindWheel } from './bindWheel'
import type * as phone from './ZoomablePhoto'
import { ZoomView } from './ZoomView'

/** How long a photo fades in, in milliseconds. */
const FADE = 400

export const ZoomablePhoto: typeof phone.ZoomablePhoto = ({
  uri,
  preview,
  label,
  size: { width, height },
  isZoomed,
  onZoomSet,
  onZoomReset,
  onMissing,
  maximumZoomScale = 5,
}) => {
  const frame = useRef<HTMLDivElement>(null)
  const photo = useRef<HTMLDivElement>(null)
  const view = useRef<ZoomView>(null)
  const [isDrawn, setIsDrawn] = useState(false)
  const [surroundings, setSurroundings] = useState<CSSProperties>()
  const isFocused = useIsFocused()

  const handleZoomSet = useEffectEvent(() => {
    const { left, top } = frame.current?.getBoundingClientRect() ?? { left: 0, top: 0 }
    setSurroundings({ left: -left, top: -top, width: innerWidth, height: innerHeight })
    onZoomSet()
  })
  const handleZoomReset = useEffectEvent(onZoomReset)

  useEffect(() => {
    if (!frame.current || !photo.current || !isFocused) return
    const listening = new AbortController()
    const { signal } = listening
    const zoomed = new ZoomView(frame.current, photo.current, {
      size: { width, height },
      maximum: maximumZoomScale,
      onZoomSet: () => handleZoomSet(),
      onZoomReset: () => handleZoomReset(),
    })
    bindFingers(frame.current, zoomed, signal)
    bindKeys(frame.current, zoomed, signal)
    bindWheel(frame.current, zoomed, maximumZoomScale, signal)
    addEventListener('resize', () => zoomed.reset(), { signal })
    view.current = zoomed
    return () => listening.abort()
  }, [width, height, maximumZoomScale, isFocused])

  useEffect(() => {
    if (!isZoomed) view.current?.reset()
  }, [isZoomed])

  /** Drawn only when all of it can be: a photo that comes line by line looks broken. */
  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    onMissing?.(false)
    const show = () => setIsDrawn(true)
    currentTarget.decode().then(show, show)
  }

  const handleError = (event: SyntheticEvent<HTMLImageElement>) => {
    missingPicture.onError(event)
    setIsDrawn(false)
    onMissing?.(true)
  }

  return (
    <div ref={frame} style={isZoomed ? zoomedFrame : frameStyle}>
      <div style={{ ...backdrop, ...surroundings, ...(isZoomed && drawnBackdrop) }} />
      <div ref={photo} style={photoStyle}>
        {preview && (
          <img
            {...missingPicture}
            src={preview}
            alt=""
            decoding="sync"
            draggable={false}
            // It goes when the photo has faded in: that may be transparent.
            style={{
              ...placeholder,
              width: `min(100cqw, ${(100 * width) / height}cqh)`,
              aspectRatio: width / height,
              opacity: isDrawn ? 0 : 1,
              transition: isDrawn ? `opacity 0s ${FADE}ms` : undefined,
            }}
          />
        )}
        <img
          src={uri}
          alt={label ?? ''}
          draggable={false}
          onError={handleError}
          onLoad={handleLoad}
          style={{ ...picture, opacity: isDrawn ? 1 : 0, transition: `opacity ${FADE}ms` }}
        />
      </div>
    </div>
  )
}

const fill: CSSProperties = { position: 'absolute', inset: 0 }
/** The sizes within count in shares of this one. */
const photoStyle: CSSProperties = { ...fill, containerType: 'size' }
const picture: CSSProperties = { ...fill, width: '100%', height: '100%', objectFit: 'contain' }
/** Cut to the shape of the photo: the tile that it was made for may be a square. */
const placeholder: CSSProperties = { ...fill, margin: 'auto', objectFit: 'cover' }

/** One finger scrolls the page; all else is ours. */
const frameStyle: CSSProperties = { ...fill, touchAction: 'pan-y', cursor: 'zoom-in' }
const zoomedFrame: CSSProperties = { ...frameStyle, touchAction: 'none', cursor: 'zoom-out' }

/** Hides the page behind a zoomed photo, and keeps its buttons from the fingers. */
const backdrop: CSSProperties = {
  position: 'absolute',
  background: 'black',
  opacity: 0,
  pointerEvents: 'none',
  transition: 'opacity 200ms',
}
const drawnBackdrop: CSSProperties = { opacity: 1, pointerEvents: 'auto' }
