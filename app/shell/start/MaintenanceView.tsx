import { LinearGradient } from 'expo-linear-gradient'
import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import { Linking, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import maintenance from '../../assets/videos/maintenance.mp4'
import { colors } from '../../core/colors'
import { pressKeys } from '../../ui/buttons/pressKeys'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { splashLayout } from './splashLayout'

const shades = [
  'transparent',
  'rgba(0,0,0,0.1)',
  'rgba(0,0,0,0.3)',
  'rgba(0,0,0,0.6)',
  'rgba(0,0,0,1)',
] as const

const INSTAGRAM = process.env.EXPO_PUBLIC_INSTAGRAM_URL || 'https://example.org/instagram'
const THREADS = process.env.EXPO_PUBLIC_THREADS_URL || 'https://example.org/threads'

/** Shown during maintenance, until the app is started again. */
export default function MaintenanceView() {
  const player = useVideoPlayer(maintenance, (video) => {
    video.muted = true
    video.loop = true
  })
  useEffect(() => player.play(), [player])

  return (
    <View style={[splashLayout.container, styles.container]}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="cover"
        style={splashLayout.backgroundImage}
      />
      <LinearGradient colors={shades} style={StyleSheet.absoluteFill} />
      <SafeAreaView style={styles.words}>
        <Text accessibilityRole="header" style={styles.headline}>
          We're doing a little spring cleaning.
        </Text>
        <Text style={styles.copy}>
          We're taking some downtime to spruce up our site and make it squeaky clean for you. We'll
          be back with more photo and video goodness at about 2AM UTC.{' '}
        </Text>
        <Text style={styles.copy}>
          In the meantime, please enjoy this live video of our engineers as they work on this.
        </Text>
        <Text style={styles.copy}>
          Follow us over on <Profile name="Instagram" url={INSTAGRAM} /> and{' '}
          <Profile name="Threads" url={THREADS} /> for tips and updates!
        </Text>
      </SafeAreaView>
    </View>
  )
}

const Profile = ({ name, url }: { name: string; url: string }) => (
  <Text
    accessibilityRole="link"
    {...pressKeys}
    style={styles.link}
    onPress={() => Linking.openURL(url)}
  >
    {name}
  </Text>
)

const text = { color: colors.white, textAlign: 'center', marginVertical: units.spacing } as const

const styles = StyleSheet.create({
  container: { justifyContent: 'flex-start' },
  words: { flex: 1, justifyContent: 'flex-end', margin: 4 * units.spacing, marginTop: 0 },
  headline: { ...font.headlineH3, ...text },
  copy: { ...font.bodyS, ...text },
  link: { color: colors.yellow },
})
