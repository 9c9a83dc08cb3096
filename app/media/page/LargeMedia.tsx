import { useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { getFeatureVideoPlayback } from '../../core/config'
import { useIsFocused } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { Picture } from '../../ui/Picture'
import { Clip } from '../Clip'
import { usePreview } from '../cards/shownPictures'
import { getMediaLabel } from '../getMediaLabel'
import { ZoomablePhoto } from '../zoom/ZoomablePhoto'

type Props = {
  media: MediaRecord
  isLandscape: boolean
  isZoomed: boolean
  onZoomSet: () => void
  onZoomReset: () => void
}

/** The photo, which can be zoomed, or the clip, which runs until it is touched. It fills the view around it. */
export function LargeMedia({ media, isLandscape, ...zoom }: Props) {
  const t = useTranslation()
  const { image, video, width, height } = media
  const label = getMediaLabel(media, t)
  const small = image?.fixed_width_medium || image?.medium
  const preview = usePreview(small)
  if (video) return <LargeClip video={video} label={label} isLandscape={isLandscape} />

  const uri = image?.fixed_width_large || image?.large || small
  if (!uri) return null
  return (
    <ZoomablePhoto uri={uri} preview={preview} label={label} size={{ width, height }} {...zoom} />
  )
}

type ClipProps = { video: NonNullable<MediaRecord['video']>; label?: string; isLandscape: boolean }

function LargeClip({ video, label, isLandscape }: ClipProps) {
  const [isPaused, setIsPaused] = useState(false)
  const isFocused = useIsFocused()
  const uri = video.src || video.preview_src
  const poster = usePreview(video.thumbnail?.medium)
  // On its side the clip has the screen for itself: whoever turns the phone wants to watch it, and needs buttons.
  const isPlayed = isLandscape || getFeatureVideoPlayback()
  if (!uri || !isPlayed) return poster ? <Picture uri={poster} label={label} fit="contain" /> : null

  const clip = { uri, poster, label, fit: 'contain' } as const
  if (isLandscape) return <Clip {...clip} paused={!isFocused} controls />
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-pressed={isPaused}
      style={StyleSheet.absoluteFill}
      onPress={() => setIsPaused(!isPaused)}
    >
      <Clip {...clip} paused={isPaused || !isFocused} />
    </Pressable>
  )
}
