import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { getFeatureVideoPlayback } from '../../core/config'
import { useIsFocused } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { isConnected } from '../../state/network'
import { Icon } from '../../ui/Icon'
import { EmptyState } from '../../ui/loading/EmptyState'
import { Picture } from '../../ui/Picture'
import { centered } from '../../ui/theme/centered'
import { RadiusValues } from '../../ui/theme/units'
import { useReducedMotion } from '../../ui/useReducedMotion'
import { Clip } from '../Clip'
import { usePreview } from '../cards/shownPictures'
import { getMediaLabel } from '../getMediaLabel'
import { ZoomablePhoto } from '../zoom/ZoomablePhoto'

export type ClipState = { isPaused: boolean; onPause: (isPaused: boolean) => void }

type Props = {
  media: MediaRecord
  clip: ClipState
  isLandscape: boolean
  isZoomed: boolean
  onZoomSet: () => void
  onZoomReset: () => void
}

/** The photo, which can be zoomed, or the clip, which runs until it is touched. It fills the view around it. */
export function LargeMedia({ media, clip, isLandscape, ...zoom }: Props) {
  const t = useTranslation()
  const { image, video, width, height } = media
  const label = getMediaLabel(media, t)
  const small = image?.fixed_width_medium || image?.medium
  const preview = usePreview(small)
  const [isMissing, setIsMissing] = useState(false)
  if (video) return <LargeClip {...{ video, label, isLandscape, ...clip }} />

  const uri = image?.fixed_width_large || image?.large || small
  if (!uri) return null
  const photo = { uri, preview, label, size: { width, height } }
  return (
    <>
      {/* Stands behind the preview, which may have loaded even though the photo hasn't. */}
      {isMissing && <Missing />}
      <ZoomablePhoto {...photo} {...zoom} onMissing={setIsMissing} />
    </>
  )
}

function Missing() {
  const t = useTranslation()
  return (
    <View style={styles.missing}>
      <EmptyState alert darkMode icon="failed" text={t('common.load_failed')} />
    </View>
  )
}

type ClipProps = ClipState & {
  video: NonNullable<MediaRecord['video']>
  label?: string
  isLandscape: boolean
}

function LargeClip({ video, label, isLandscape, isPaused, onPause }: ClipProps) {
  const isFocused = useIsFocused()
  const isStill = useReducedMotion()
  const isOnline = useSelector(isConnected)
  const [isMissing, setIsMissing] = useState(false)
  useEffect(() => {
    // The clip may have failed only because the device was offline.
    if (isOnline) setIsMissing(false)
  }, [isOnline])
  const uri = video.src || video.preview_src
  const poster = usePreview(video.thumbnail?.medium)
  // In landscape the clip fills the screen: people who turn the phone want to watch it, and need controls.
  const isPlayed = isLandscape || getFeatureVideoPlayback()
  if (!uri || !isPlayed) return poster ? <Picture uri={poster} label={label} fit="contain" /> : null

  if (isMissing) return <Missing />
  const clip = { uri, poster, label, fit: 'contain', onFail: () => setIsMissing(true) } as const
  // With reduced motion, turning the phone doesn't start the clip.
  if (isLandscape) return <Clip {...clip} paused={(isStill && isPaused) || !isFocused} controls />
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-pressed={isPaused}
      style={StyleSheet.absoluteFill}
      onPress={() => onPause(!isPaused)}
    >
      <Clip {...clip} paused={isPaused || !isFocused} />
      {isPaused && (
        <View style={styles.paused}>
          <View style={styles.play}>
            <Icon name="play" size={36} color={colors.white} />
          </View>
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  paused: { ...StyleSheet.absoluteFill, ...centered, pointerEvents: 'none' },
  play: {
    padding: 18,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.hardlyVisible,
  },
  /** Clipped, because a wide photo leaves little room for this message, and the buttons lie right below. */
  missing: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
})
