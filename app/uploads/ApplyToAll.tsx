import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { useSinglePress } from '../ui/buttons/useSinglePress'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

type Props = {
  of: 'tags' | 'challenges'
  /** How many uploads there are. */
  count: number
  isOnAll: boolean
  onPress: () => void
}

/** Adds the tags or challenges of one upload to all uploads, or removes them from all. */
export function ApplyToAll({ of, count, isOnAll, onPress }: Props) {
  const t = useTranslation()
  const handlePress = useSinglePress(onPress)
  const action = isOnAll ? 'remove_from_all' : 'apply_to_all'
  const text = t(`upload.form.${of}.${action}.${count === 1 ? 'one' : 'other'}`)
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{text}</Text>
      <TextButton
        variant="tag"
        size="small"
        accessibilityLabel={text}
        label=""
        icon={isOnAll ? 'close' : 'tick'}
        iconSize="mini"
        onPress={handlePress}
        style={styles.button}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: units.spacing,
    marginTop: units.spacing,
  },
  text: { ...font.bodyS, color: colors.textMain, flexShrink: 1 },
  button: { paddingHorizontal: 12 },
})
