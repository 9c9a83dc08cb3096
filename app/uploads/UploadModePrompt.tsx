import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../core/colors'
import { getUploadMode } from '../core/config'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

/** Says which uploads the service doesn't take at the moment, if any. */
export function UploadModePrompt({ style }: { style?: StyleProp<ViewStyle> }) {
  const t = useTranslation()
  const mode = getUploadMode()
  if (mode === 'any') return null
  return (
    <View style={[styles.box, style]}>
      <Icon name="info" size={units.size.icon.small} color={colors.papaya} />
      <Text style={styles.text}>
        {t(mode === 'none' ? 'upload.mode.none.title' : `upload.mode.${mode}.warning`)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: units.spacing,
    width: '100%',
    padding: 1.5 * units.spacing,
    borderRadius: units.borderRadius,
    backgroundColor: colors.papayaLight,
  },
  text: { ...font.bodyS, flex: 1, color: colors.black },
})
