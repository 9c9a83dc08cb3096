import { useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { bindBack } from '../../platform/back'
import { colors } from '../theme/colors'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import { groups } from './groups'

/** Every piece of the kit in its sizes and states. */
export default function Gallery() {
  useEffect(() => bindBack(journey), [])
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {groups.map(({ name, Group }) => (
          <View key={name} style={styles.group}>
            <Text accessibilityRole="header" style={styles.title}>
              {name}
            </Text>
            <Group />
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

/** The page stands alone: going back only closes what lies over it. */
const journey = {
  getTrail: () => ['/gallery'],
  subscribe: () => () => {},
  goBack: () => false,
  open: () => {},
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  content: { width: '100%', maxWidth: 960, alignSelf: 'center', padding: units.headerSpacing },
  group: { gap: units.headerSpacing, paddingVertical: units.modalPadding },
  title: { ...font.headlineH3, color: colors.black },
})
