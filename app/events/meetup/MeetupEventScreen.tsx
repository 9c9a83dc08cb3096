import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import type { ScreenProps } from '../../core/navigation/screen'
import { getCurrentUserId } from '../../state/users/me'
import MeetupPage from './MeetupPage'

/** One meetup: what it is about, when and where, and who comes. */
export default function MeetupEventScreen({ route: { params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  const userId = useSelector(getCurrentUserId)
  return (
    <View style={styles.screen}>
      {/* When another person signs in, the page starts with fresh state. */}
      <MeetupPage key={userId} id={id} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
