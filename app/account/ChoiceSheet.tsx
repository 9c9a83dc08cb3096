import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { OptionList, OptionListItem } from '../ui/OptionList'
import { SettingsSheet, type SheetState } from './SettingsSheet'
import { settingsLayout } from './settingsLayout'

type Choice = { id: string; title: string; subtitle?: string }
type Props = SheetState & {
  title: string
  choices: readonly Choice[]
  /** The id of the current choice. */
  chosen?: string
  onChoose: (id: string) => void
}

/** A sheet with a list of choices. It closes as soon as one is pressed. */
export function ChoiceSheet({ title, choices, chosen, onChoose, ...sheet }: Props) {
  const t = useTranslation()
  return (
    <SettingsSheet {...sheet} coverScreen title={title}>
      <OptionList>
        {choices.map(({ id, ...choice }) => (
          <OptionListItem
            key={id}
            {...choice}
            accessibilityRole="radio"
            aria-checked={id === chosen}
            after={
              <View style={styles.mark}>
                {id === chosen && <Icon name="tickPlain" size={14} />}
              </View>
            }
            onPress={() => {
              onChoose(id)
              sheet.onClose()
            }}
          />
        ))}
      </OptionList>
      <TextButton
        fullWidth
        variant="black"
        label={t('common.dismiss')}
        wrapStyle={settingsLayout.modalActionWrapper}
        onPress={sheet.onClose}
      />
    </SettingsSheet>
  )
}

const styles = StyleSheet.create({ mark: { width: 14, height: 14 } })
