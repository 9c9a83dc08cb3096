import { useTranslation } from '../core/texts/translation'
import { EmailField } from '../ui/fields/EmailField'
import { InputField } from '../ui/fields/InputField'
import type { ProfileForm } from './ProfileFields'
import type { ProfileSection } from './sections'

type Props = ProfileForm & { field: Exclude<ProfileSection, 'notifications'> }

/** The one field of a section. */
export function ContactField({ field: name, createChange, handleSubmit, ...form }: Props) {
  const t = useTranslation()
  const { isEdited, working, validate, focusField, errors, unconfirmed_email } = form
  const field = {
    name,
    focus: true,
    focusField,
    errors,
    value: form[name],
    onChange: createChange(name),
    // A phone would make other words of names and addresses.
    autoCorrect: false,
    returnKeyType: 'done',
    onSubmitEditing: isEdited && !working ? handleSubmit : undefined,
  } as const
  switch (name) {
    case 'email':
      return (
        <EmailField
          {...field}
          validate={validate}
          label={t('common.email')}
          hint={
            unconfirmed_email
              ? t('settings.email_pending', { email: unconfirmed_email })
              : undefined
          }
        />
      )
    case 'instagram':
      return <InputField {...field} label={t('settings.instagram_field')} />
    case 'twitter':
      return <InputField {...field} label={t('settings.twitter_field')} />
    case 'website':
      return (
        <InputField
          {...field}
          type="url"
          autoComplete="url"
          textContentType="URL"
          label={t('common.website')}
          hint={t('settings.website_field_hint')}
        />
      )
    case 'paypal':
      return (
        <InputField
          {...field}
          type="email-address"
          label={t('settings.paypal_field')}
          hint={t('settings.paypal_field_hint')}
        />
      )
  }
}
