import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { navigators } from '../../core/navigation/routes'
import type { ScreenProps } from '../../core/navigation/screen'
import { Header } from '../../ui/Header'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/** These cover the tabs or hide them, so they have to lead back themselves. */
const covering: ReadonlySet<string> = new Set([...navigators.App.routes, 'Upload'])

/** Stands for a screen that the app doesn't have yet. */
export default function Placeholder({ route: { routeName, params = {} } }: ScreenProps) {
  return (
    <View style={styles.screen}>
      <Header
        title={routeName.replace(/([a-z])([A-Z])/g, '$1 $2')}
        showBackButton={covering.has(routeName)}
        light
      />
      <ScrollView contentContainerStyle={styles.content}>
        {Object.entries(params).map(([name, value]) => (
          <Text key={name} style={styles.param}>{`${name}: ${JSON.stringify(value)}`}</Text>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  content: { padding: units.headerSpacing, gap: units.spacing },
  param: { ...font.bodyS, color: colors.textMain },
})
