import { useTranslation } from '../core/texts/translation'
import { InputField } from '../ui/fields/InputField'
import AvatarEditor from './AvatarEditor'
import type { ProfileForm } from './ProfileFields'

export function PersonalFields({ getField, isUploading, ...form }: ProfileForm) {
  const t = useTranslation()
  const { avatar, validate, errors } = form
  return (
    <>
      <AvatarEditor avatar={avatar} isUploading={isUploading} />
      <InputField
        {...getField('first_name', 'last_name')}
        errors={errors}
        validate={validate}
        label={t('settings.fname')}
        autoCapitalize="words"
        autoComplete="given-name"
        textContentType="givenName"
      />
      <InputField
        {...getField('last_name', 'bio')}
        errors={errors}
        label={t('settings.lname')}
        autoCapitalize="words"
        autoComplete="family-name"
        textContentType="familyName"
      />
      <InputField
        {...getField('bio')}
        errors={errors}
        multiline
        maxLength={130}
        label={t('settings.bio')}
        autoCapitalize="sentences"
        returnKeyType="done"
        blurOnSubmit
      />
    </>
  )
}
