import { useTranslation } from '../core/texts/translation'
import { InputField } from '../ui/fields/InputField'
import AvatarEditor from './AvatarEditor'
import type { ProfileForm } from './ProfileFields'

export function PersonalFields({ createChange, createFocus, isUploading, ...form }: ProfileForm) {
  const t = useTranslation()
  const { avatar, first_name, last_name, bio, validate, focusField, errors } = form
  const status = { focusField, errors }
  return (
    <>
      <AvatarEditor avatar={avatar} isUploading={isUploading} />
      <InputField
        {...status}
        name="first_name"
        validate={validate}
        label={t('settings.fname')}
        value={first_name}
        onChange={createChange('first_name')}
        autoCapitalize="words"
        autoComplete="given-name"
        textContentType="givenName"
        returnKeyType="next"
        onSubmitEditing={createFocus('last_name')}
      />
      <InputField
        {...status}
        name="last_name"
        label={t('settings.lname')}
        value={last_name}
        onChange={createChange('last_name')}
        autoCapitalize="words"
        autoComplete="family-name"
        textContentType="familyName"
        returnKeyType="next"
        onSubmitEditing={createFocus('bio')}
      />
      <InputField
        {...status}
        name="bio"
        multiline
        maxLength={130}
        label={t('settings.bio')}
        value={bio}
        onChange={createChange('bio')}
        autoCapitalize="sentences"
        returnKeyType="done"
        blurOnSubmit
      />
    </>
  )
}
