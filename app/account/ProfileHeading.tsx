import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { Texty } from '../ui/Texty'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const Arrow = () => (
  <Icon name="chevronRight" size={units.size.icon.tiny} color={colors.textTertiary} />
)

/** Which part of the profile is open: "Profile > Email". */
export function ProfileHeading({ title }: { title: string }) {
  const t = useTranslation()
  return (
    <View accessible accessibilityRole="header" accessibilityLabel={title}>
      <Texty
        text={t('settings.edit_title')}
        meta={{ arrow: true, field: title }}
        renderers={{ arrow: Arrow }}
        wrappers={{ field: <Text style={styles.title} /> }}
        fragmentStyle={[styles.title, styles.muted]}
        style={styles.row}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginVertical: 2 * units.spacing,
  },
  title: { ...font.headlineH4, color: colors.black },
  muted: { color: colors.textTertiary },
})
