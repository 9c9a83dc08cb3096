/*
 * Draws the theme's colours, text styles and icons directly from their tables, with each entry's
 * name beside or below it. An entry added to a table therefore shows up here without a change.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { drawings } from '../../ui/icons/drawings'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Icon } from '../components'
import type { Group } from './group'

/**
 * The value of each entry is named backgroundColor so that it can go into the style as it is. The
 * swatch has a border because a white one would otherwise vanish on a white page.
 */
const Colours = () => (
  <View style={styles.grid}>
    {Object.entries(colors).map(([name, backgroundColor]) => (
      <View key={name} style={styles.cell}>
        <View style={[styles.swatch, { backgroundColor }]} />
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
)

/**
 * The sample mixes an umlaut, ß and Cyrillic letters, which reveals a font that lacks them. One
 * line each keeps the large styles from wrapping.
 */
const Type = () =>
  Object.entries(font).map(([name, role]) => (
    <Text key={name} numberOfLines={1} style={role}>
      {`${name} Größe Съёмка`}
    </Text>
  ))

/**
 * Object.keys gives plain strings, and this guard narrows them to the names that Icon accepts. The
 * filter drops nothing, as the names come from drawings itself; "in" also finds inherited names,
 * so it suits keys taken from the table rather than arbitrary text.
 */
const isDrawing = (name: string): name is keyof typeof drawings => name in drawings

const Icons = () => (
  <View style={styles.grid}>
    {Object.keys(drawings)
      .filter(isDrawing)
      .map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
  </View>
)

export const look: readonly Group[] = [
  { name: 'Colours', Group: Colours },
  { name: 'Type', Group: Type },
  { name: 'Icons', Group: Icons },
]

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  cell: { alignItems: 'center', gap: units.spacing / 2, width: 96 },
  swatch: {
    width: 48,
    height: 48,
    borderRadius: units.borderRadius,
    borderWidth: 1,
    borderColor: colors.borderGrey,
  },
  name: { ...font.buttonTiny, color: colors.textMain, textAlign: 'center' },
})
