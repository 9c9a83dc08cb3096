/*
 * Draws a route from its own data alone: its name becomes the heading, and each param a line of
 * JSON below it. A route without params shows just the heading.
 */
import { ScrollView, StyleSheet, Text } from 'react-native'
import { colors } from '../../ui/theme/colors'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import type { ScreenProps } from './screen'

/** Stands for a screen that the app doesn't have yet. */
export default function Placeholder({ route: { routeName, params = {} } }: ScreenProps) {
  // A space goes in wherever a small letter meets a capital: "MeetupTicketScan" reads "Meetup
  // Ticket Scan".
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {routeName.replace(/([a-z])([A-Z])/g, '$1 $2')}
      </Text>
      {Object.entries(params).map(([name, value]) => (
        <Text key={name} style={styles.param}>{`${name}: ${JSON.stringify(value)}`}</Text>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  content: { padding: units.headerSpacing, paddingTop: units.size.header, gap: units.spacing },
  title: { ...font.headlineH3, color: colors.black },
  param: { ...font.bodyS, color: colors.textMain },
})
