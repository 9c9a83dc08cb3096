import { StyleSheet } from 'react-native'
import { useTranslation } from '../core/texts/translation'
import { hasPush } from '../platform/push'
import { CheckboxField } from '../ui/fields/CheckboxField'
import { rigid } from '../ui/theme/rigid'
import type { ProfileForm } from './ProfileFields'
import PushNotificationsItem from './PushNotificationsItem'
import { choices } from './sections'

/** The notification settings. Each checkbox is saved as soon as it is pressed. */
export function NotificationFields({ problems, createToggle, handleSubmit, ...form }: ProfileForm) {
  const t = useTranslation()
  const handlePress = (name: (typeof choices)[number]) => {
    // While the profile can't be saved, a press doesn't tick the box: the form only says why.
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

/** Each row is as high as its own text, instead of all having the same height. */
const styles = StyleSheet.create({ row: rigid })
