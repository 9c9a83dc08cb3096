import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import {
  ImageBackground,
  type ImageSourcePropType,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import Animated, { useReducedMotion } from 'react-native-reanimated'
import { useSelector } from 'react-redux'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { hexToAlpha } from '../core/hex'
import type { AppState } from '../state'
import { getMediaById } from '../state/media/media'
import { units } from './theme/units'
import { useIsIdle } from './useIsIdle'

/** How long a column takes to move by one point, in milliseconds. */
const speeds =
  Platform.OS === 'android'
    ? { default: 60, slow: 75, slowest: 113 }
    : { default: 32, slow: 40, slowest: 60 }

type Props = {
  /** The media of the column. Changes after the first render are ignored. */
  data?: readonly Id[] | null
  /** Shown when there are no media. */
  placeholder?: ImageSourcePropType | null
  speed?: keyof typeof speeds
  autoScroll?: boolean
}

/** A column of media that moves upwards without end, darker towards its foot. */
export function ImageMarqueeAnim({
  data,
  placeholder,
  speed = 'default',
  autoScroll = false,
}: Props) {
  const [ids] = useState(data)
  const height = useWindowDimensions().height / 4
  const isStill = useReducedMotion()
  // The animation waits until the screen has been drawn.
  const isMoving = useIsIdle() && autoScroll && !isStill
  const distance = (ids?.length ?? 0) * height
  const motion = {
    animationName: { to: { transform: [{ translateY: -distance }] } },
    animationDuration: distance * speeds[speed],
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as const
  return (
    <View aria-hidden style={styles.column}>
      {!ids && placeholder ? (
        <ImageBackground source={placeholder} resizeMode="cover" style={styles.column} />
      ) : (
        <Animated.View style={isMoving && distance > 0 && motion}>
          {/* The media are drawn twice: when the first copy has moved out, the second stands where the first began. */}
          {[0, 1].map((half) =>
            ids?.map((id) => (
              <View key={`${half}-${id}`} style={[styles.slot, { height }]}>
                <Thumbnail id={id} height={height - units.spacing} />
              </View>
            )),
          )}
        </Animated.View>
      )}
      <LinearGradient
        colors={['rgba(0,0,0,1)', 'rgba(0,0,0,0.9)', 'rgba(0,0,0,0.4)', 'transparent']}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}

function Thumbnail({ id, height }: { id: Id; height: number }) {
  const medium = useSelector((state: AppState) => getMediaById(state, id))
  const picture = medium?.image?.medium ?? medium?.video?.thumbnail?.medium
  if (!picture) return null
  const backgroundColor = hexToAlpha(medium?.color ?? colors.mediumGrey, 0.5)
  return (
    <View style={[styles.thumbnail, { height, backgroundColor }]}>
      <Image source={picture} contentFit="cover" cachePolicy="memory" style={styles.column} />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', overflow: 'hidden' },
  slot: { paddingHorizontal: units.spacing / 2 },
  thumbnail: { borderRadius: units.borderRadiusLarge, overflow: 'hidden' },
})
