import { StyleSheet } from 'react-native'
import { useTranslation } from '../core/texts/translation'
import { hasPush } from '../platform/push'
import { CheckboxField } from '../ui/fields/CheckboxField'
import { rigid } from '../ui/theme/rigid'
import type { ProfileForm } from './ProfileFields'
import PushNotificationsItem from './PushNotificationsItem'
import { choices } from './sections'

/** Each is saved as soon as it is pressed. */
export function NotificationFields({ problems, createToggle, handleSubmit, ...form }: ProfileForm) {
  const t = useTranslation()
  const handlePress = (name: (typeof choices)[number]) => {
    // What can't be saved isn't ticked: the form only says why.
    if (problems.length === 0) createToggle(name)()
    handleSubmit()
  }
  return (
    <>
      {hasPush && <PushNotificationsItem />}
      {choices.map((name) => (
        <CheckboxField
          key={name}
          label={t(`settings.${name}`)}
          value={form[name]}
          style={styles.row}
          onChange={() => handlePress(name)}
        />
      ))}
    </>
  )
}

/** As high as its own text, not as the others. */
const styles = StyleSheet.create({ row: rigid })
