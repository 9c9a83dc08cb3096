import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { type CollapserProps, createCollapser } from '../../ui/scrolling/createCollapser'
import { MovingView } from '../../ui/scrolling/MovingView'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { AnimatedList } from '../components'
import type { Group } from './group'

const height = units.size.homeBanner
const rows = Array.from({ length: 200 }, (_, i) => `Row ${i + 1}`)

const Collapsing = createCollapser<object>(
  ({ collapserTranslate, collapserOpacity, onScroll }: CollapserProps) => (
    <View style={styles.view}>
      <AnimatedList
        data={rows}
        keyExtractor={(row) => row}
        renderItem={({ item }) => <Text style={styles.row}>{item}</Text>}
        contentContainerStyle={styles.content}
        onScroll={onScroll}
      />
      <MovingView translateY={collapserTranslate} opacity={collapserOpacity} style={styles.bar}>
        <Text style={font.bodyM}>Makes room for the list</Text>
      </MovingView>
    </View>
  ),
  height,
)

export const scrolling: Group = { name: 'A bar that makes room', Group: Collapsing }

const styles = StyleSheet.create({
  view: { height: 320, overflow: 'hidden', backgroundColor: colors.white },
  content: { paddingTop: height },
  row: { ...font.bodyM, padding: units.spacing },
  bar: {
    ...centered,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height,
    backgroundColor: colors.sunshineLight,
  },
})
