import { StyleSheet, View } from 'react-native'
import still from '../assets/images/signup.jpg'
import type { Id } from '../core/api'
import { useIsFocused } from '../core/navigation/focus'
import { mapItems } from '../state/lists/connectList'
import { ImageMarqueeAnim } from '../ui/ImageMarqueeAnim'

/** The speeds of the columns, from left to right. */
const columns = ['slowest', 'default', 'slow'] as const

/** The columns aren't virtualised, and render each picture twice. */
const LIMIT = 30

/** A marquee of the editors' choice, as far as Home has loaded it. Until then, a picture of such a wall. */
export function SignupWall({ items }: { items?: readonly Id[] }) {
  const isFocused = useIsFocused()
  const shown = items?.slice(0, LIMIT) ?? []
  return (
    <View aria-hidden style={styles.wall}>
      {isFocused && shown.length >= columns.length ? (
        columns.map((speed, column) => (
          <ImageMarqueeAnim
            key={speed}
            autoScroll
            speed={speed}
            data={shown.filter((_, index) => index % columns.length === column)}
          />
        ))
      ) : (
        <ImageMarqueeAnim placeholder={still} />
      )}
    </View>
  )
}

export default mapItems('curatedMedia')(SignupWall)

const styles = StyleSheet.create({
  wall: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'none' },
})
