import { ScrollView, StyleSheet, View } from 'react-native'
import type { ProfileEdits } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { TextButton } from '../ui/buttons/TextButton'
import type { FormProps } from '../ui/fields/createForm'
import type { FieldErrors } from '../ui/fields/Hints'
import { units } from '../ui/theme/units'
import { ContactField } from './ContactField'
import { NotificationFields } from './NotificationFields'
import { PersonalFields } from './PersonalFields'
import { ProfileHeading } from './ProfileHeading'
import type { sections } from './sections'

export type ProfileFormOwn = {
  /** `undefined` for the personal details. */
  section?: (typeof sections)[number]
  email?: ProfileEdits['email']
  isEdited: boolean
  isUploading: boolean
  errors?: FieldErrors
  /** Why nothing can be saved. */
  problems: readonly string[]
}
export type ProfileForm = ProfileFormOwn & FormProps<ProfileEdits>

/** The fields of one section, with the buttons that save or undo the edits. */
export function ProfileFields(form: ProfileForm) {
  const t = useTranslation()
  const { section, isEdited, working, handleSubmit, handleReset } = form
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <ProfileHeading title={t(section?.title ?? 'settings.personal_info')} />
      {section?.field === 'notifications' ? (
        <NotificationFields {...form} />
      ) : (
        <>
          {section ? (
            <ContactField {...form} field={section.field} />
          ) : (
            <PersonalFields {...form} />
          )}
          <View style={styles.actions}>
            <TextButton
              fullWidth
              variant="black"
              label={t('settings.save')}
              disabled={!isEdited}
              loading={working}
              onPress={handleSubmit}
            />
            <TextButton
              fullWidth
              label={t('settings.undo')}
              disabled={!isEdited || working}
              onPress={handleReset}
            />
          </View>
        </>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
    paddingHorizontal: units.controlsPaddingHoriz,
    paddingBottom: units.size.navClearanceBottom + 4 * units.spacing,
  },
  actions: { gap: units.spacing, marginTop: 2 * units.spacing },
})
