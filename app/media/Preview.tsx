import { useVideoPlayer, VideoView } from 'expo-video'
import { StyleSheet } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'

type Props = { uri: string; poster?: string }

/** Plays a clip over its still: silent, and again and again. */
export function Preview({ uri }: Props) {
  const player = useVideoPlayer(uri, (made) => {
    made.muted = true
    made.loop = true
    made.audioMixingMode = 'mixWithOthers'
    made.play()
  })
  return (
    <Animated.View entering={FadeIn.duration(1500)} style={StyleSheet.absoluteFill}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  )
}
