import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { Button } from '../../ui/buttons/Button'
import { Icon, type IconName } from '../../ui/Icon'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

type Props = {
  icon: IconName
  iconSize: number
  title: string
  tagline: string
  onPress: () => void
}

/** A row in a list that leads to a story. */
export const StoryRow = ({ icon, iconSize, title, tagline, onPress }: Props) => (
  <Button onPress={onPress} style={styles.row}>
    <View style={styles.badge}>
      <Icon name={icon} size={iconSize} color={colors.white} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.tagline}>{tagline}</Text>
    </View>
    <Icon name="chevronRight" size={units.size.icon.tiny} color="#ADADAD" />
  </Button>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', gap: 16 },
  badge: {
    ...centered,
    width: 55,
    height: 55,
    borderRadius: 28,
    backgroundColor: colors.blacker,
  },
  texts: { flex: 1 },
  title: { ...font.bodySBold, color: colors.blacker },
  tagline: { ...font.bodyS, color: '#6D6D6D' },
})
