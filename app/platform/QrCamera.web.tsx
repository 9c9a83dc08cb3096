import { BarcodeDetector } from 'qr/decode.js'
import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react'
import type * as phone from './QrCamera'

export const canAskAgain: typeof phone.canAskAgain = true

/** The browser asks for permission when the camera starts. */
export const askForCamera: typeof phone.askForCamera = async () => 'granted'

/** Milliseconds between two looks at the picture. */
const SCAN_DELAY = 150

/** Decodes the QR codes in JavaScript, since few browsers can. */
export const QrCamera: typeof phone.QrCamera = ({ onRead, onFail }) => {
  const video = useRef<HTMLVideoElement>(null)
  const handleRead = useEffectEvent(onRead)
  const handleFailure = useEffectEvent((error: unknown) => {
    console.warn('The camera doesn’t run:', error)
    const isRefused = error instanceof DOMException && error.name === 'NotAllowedError'
    onFail(isRefused ? 'refused' : 'missing')
  })

  useEffect(() => {
    const detector = new BarcodeDetector({ formats: ['qr_code'] })
    let isOver = false
    let stream: MediaStream | undefined
    let pause: ReturnType<typeof setTimeout> | undefined
    const stop = () => {
      isOver = true
      clearTimeout(pause)
      for (const track of stream?.getTracks() ?? []) track.stop()
    }

    async function start(element: HTMLVideoElement) {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
      if (isOver) return stop()
      // The camera was unplugged, or its permission was withdrawn.
      stream.getTracks()[0]?.addEventListener('ended', handleFailure)
      element.srcObject = stream
      await element.play()
      look(element)
    }
    async function look(element: HTMLVideoElement) {
      // A frame that can't be decoded is skipped: the next one may be better.
      const [code] = await detector.detect(element).catch(() => [])
      if (isOver) return
      if (code) handleRead(code.rawValue)
      pause = setTimeout(look, SCAN_DELAY, element)
    }
    if (video.current) start(video.current).catch((error) => isOver || handleFailure(error))
    return stop
  }, [])

  return <video ref={video} muted playsInline style={covering} />
}

const covering: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'cover',
}
