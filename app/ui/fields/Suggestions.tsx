import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { Button } from '../buttons/Button'
import { boxBorder } from '../theme/borders'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import { keepKeyboard } from './keepKeyboard'

/** ARIA attributes for browsers, which the types of React Native don't have. */
const listbox = { role: 'listbox' } as object

type Props = {
  id: string
  items: readonly string[]
  /** The one that the return key would pick. */
  active: number
  onPick: (index: number) => void
}

/** The suggestions for a text, listed under its field. The arrow keys of the field move through them. */
export const Suggestions = ({ id, items, active, onPick }: Props) => (
  <View id={id} {...listbox} {...keepKeyboard} style={styles.list}>
    {items.map((item, index) => (
      <Button
        // biome-ignore lint/suspicious/noArrayIndexKey: two places can have the same name
        key={index}
        id={`${id}${index}`}
        role="option"
        aria-selected={index === active}
        focusable={false}
        onPress={() => onPick(index)}
        style={[styles.item, index === active && styles.active]}
      >
        <Text style={styles.text}>{item}</Text>
      </Button>
    ))}
  </View>
)

const styles = StyleSheet.create({
  list: {
    ...boxBorder,
    position: 'absolute',
    top: '100%',
    marginTop: -units.spacing,
    left: 0,
    right: 0,
    zIndex: 2,
    borderWidth: 1,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  item: { justifyContent: 'flex-start', padding: 1.5 * units.spacing },
  active: { backgroundColor: colors.neutral400 },
  text: { ...font.bodyS, color: colors.textSecondary, flexShrink: 1 },
})
