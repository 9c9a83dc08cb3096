import { StyleSheet, Text, View } from 'react-native'
import { type CollapserProps, createCollapser } from '../scrolling/createCollapser'
import { AnimatedList } from '../scrolling/lists'
import { MovingView } from '../scrolling/MovingView'
import { centered } from '../theme/centered'
import { colors } from '../theme/colors'
import { font } from '../theme/typography'
import { units } from '../theme/units'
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
