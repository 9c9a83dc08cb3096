import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { bindBack } from '../../platform/back'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { TextButton } from '../components'
import { groups } from './groups'

/** Every piece of the kit in its sizes and states. */
export default function Gallery() {
  const page = useRef<ScrollView>(null)
  const places = useRef(new Map<string, number>())
  useEffect(() => bindBack(journey), [])

  return (
    <ScrollView ref={page} style={styles.page} contentContainerStyle={styles.content}>
      <View role="navigation" style={styles.contents}>
        {groups.map(({ name }) => (
          <TextButton
            key={name}
            accessibilityRole="link"
            size="small"
            label={name}
            onPress={() => page.current?.scrollTo({ y: places.current.get(name), animated: false })}
          />
        ))}
      </View>
      {groups.map(({ name, Group }) => (
        <View
          key={name}
          role="region"
          aria-label={name}
          style={styles.group}
          onLayout={({ nativeEvent: { layout } }) => places.current.set(name, layout.y)}
        >
          <Text accessibilityRole="header" style={styles.title}>
            {name}
          </Text>
          <Group />
        </View>
      ))}
    </ScrollView>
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
  contents: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  group: { gap: units.headerSpacing, paddingTop: units.modalPadding },
  title: { ...font.headlineH3, color: colors.black },
})
