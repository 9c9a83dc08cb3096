import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { RadiusValues, units } from '../ui/theme/units'

/** Says on a video that it is published without its sound. */
export function AudioRemovedStatus() {
  const t = useTranslation()
  return (
    <View style={styles.pill}>
      <Icon name="soundOff" size={units.size.icon.tiny} color={colors.darkerGrey} />
      <Text style={styles.text}>{t('upload.audio_removed')}</Text>
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: spacing,
    left: spacing,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing / 2,
    paddingHorizontal: spacing,
    paddingVertical: spacing / 2,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: 'rgba(255,255,255,0.7)',
  },
  text: { ...font.buttonTiny, color: colors.darkerGrey },
})
