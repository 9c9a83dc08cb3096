import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { bindBack } from '../../platform/back'
import { Strip } from '../../ui/scrolling/Strip'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { TextButton } from '../components'
import { groups } from './groups'

/** Shows our components in their sizes and states, one group at a time. */
export default function Gallery() {
  const [shown, setShown] = useState(groups[0])
  useEffect(() => bindBack(journey), [])

  return (
    <ScrollView role="main" style={styles.page} contentContainerStyle={styles.content}>
      <View role="navigation">
        <Strip>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.contents}
          >
            {groups.map((group) => (
              <TextButton
                key={group.name}
                accessibilityRole="link"
                size="small"
                variant={group === shown ? 'black' : undefined}
                label={group.name}
                onPress={() => setShown(group)}
              />
            ))}
          </ScrollView>
        </Strip>
      </View>
      {shown && (
        <View key={shown.name} style={styles.group}>
          <Text accessibilityRole="header" style={styles.title}>
            {shown.name}
          </Text>
          <shown.Group />
        </View>
      )}
    </ScrollView>
  )
}

/** A history with a single page: going back only closes sheets that lie over it. */
const journey = {
  getTrail: () => ['/gallery'],
  subscribe: () => () => {},
  goBack: () => false,
  open: () => {},
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bg },
  content: {
    width: '100%',
    maxWidth: 960,
    alignSelf: 'center',
    gap: units.headerSpacing,
    padding: units.headerSpacing,
  },
  contents: { gap: units.spacing },
  group: { gap: units.headerSpacing, paddingTop: units.modalPadding },
  title: { ...font.headlineH3, color: colors.black },
})
