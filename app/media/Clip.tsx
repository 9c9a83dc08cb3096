import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect, useEffectEvent } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useIsInSight } from '../core/navigation/focus'
import { Picture } from '../ui/Picture'

export type ClipProps = {
  uri: string
  /** Shown until the clip plays. */
  poster?: string
  label?: string
  fit?: 'cover' | 'contain'
  paused?: boolean
  /** The player's own buttons. */
  controls?: boolean
  /** Called when the clip can't be loaded. */
  onFail?: () => void
}

/** A clip that runs without sound, again and again. It takes the size of the view around it. */
export function Clip({
  uri,
  poster,
  label,
  fit = 'cover',
  paused = false,
  controls = false,
  onFail,
}: ClipProps) {
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true
    created.muted = true
    created.volume = 0
    // Music from other apps goes on.
    created.audioMixingMode = 'mixWithOthers'
  })
  const isInSight = useIsInSight()
  useEffect(() => {
    if (paused) player.pause()
    // Phones pause clips when the app goes to the background, and leave it to the app to play them again.
    else if (isInSight) player.play()
  }, [player, paused, isInSight])
  const handleFail = useEffectEvent(() => onFail?.())
  useEffect(() => {
    const listening = player.addListener('statusChange', ({ status }) => {
      if (status === 'error') handleFail()
    })
    return () => listening.remove()
  }, [player])

  return (
    <View
      // VoiceOver reaches no buttons within an element, and TalkBack would read a clip in a button twice.
      accessible={Platform.OS === 'ios' ? !controls : controls}
      accessibilityLabel={label}
      // Without controls, the player must not take the presses that are meant for the tile around it.
      pointerEvents={controls ? 'auto' : 'none'}
      style={StyleSheet.absoluteFill}
    >
      {poster && <Picture uri={poster} fit={fit} />}
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls={controls}
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}
