/*
 * Draws the same graph for series at the edges of what it has to cope with, from very large values
 * to a single point, zeros and none at all. The samples are fixed, so nothing is loaded.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import type { Figures } from '../../stats/panels/graph/chart'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { UserGraph } from '../components'
import type { Group } from './group'

/**
 * Numbers the days by position, from 1: days(3, 5, 4) gives 3 to the first, 5 to the second and 4
 * to the third.
 */
const days = (...values: number[]): Figures =>
  values.map((value, day) => ({ date: `2026-03-${day + 1}`, value }))

/**
 * The gap runs from day 3 to day 20, so 16 days have no entry.
 */
const samples: Readonly<Record<string, Figures>> = {
  'A million millions': days(2e11, 1e12, 0, 4e11, 7e11),
  'With a gap': [
    ...days(3, 5, 4),
    { date: '2026-03-20', value: 8 },
    { date: '2026-03-21', value: 2 },
  ],
  'One day': days(7),
  'Only zeros': days(0, 0, 0, 0),
  Nothing: [],
}

const Graphs = () =>
  Object.entries(samples).map(([name, series]) => (
    <View key={name} style={styles.card}>
      <Text style={styles.name}>{name}</Text>
      <UserGraph span="last_30_days" stats="likes" series={series} />
    </View>
  ))

export const figures: Group = { name: 'Figures', Group: Graphs }

const styles = StyleSheet.create({
  card: { padding: 2 * units.spacing, backgroundColor: colors.fieldBgLight },
  name: { ...font.bodyM, color: colors.textMain },
})
