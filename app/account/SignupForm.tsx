import { View } from 'react-native'
import { AUTH_NEW, type SignUpForm } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import { createForm, type FormProps, type Submission } from '../ui/fields/createForm'
import { EmailField } from '../ui/fields/EmailField'
import { InputField } from '../ui/fields/InputField'
import { PasswordField } from '../ui/fields/PasswordField'
import { isBlank, PASSWORD_LENGTH } from '../ui/fields/validity'
import { Agreement } from './Agreement'
import { authLayout } from './authLayout'
import { SubmitButton } from './SubmitButton'
import { useAuthFields } from './useAuthFields'

type Values = Required<Omit<SignUpForm, 'photographer'>>

/** What the service needs to know of a new member. */
export function SignupForm(form: FormProps<Values>) {
  const t = useTranslation()
  const field = useAuthFields(form)
  const { first_name, email, password, agreed_to_terms, validate, working, handleSubmit } = form

  return (
    <View role="form" style={authLayout.wrap}>
      <InputField
        {...field}
        {...form.getField('first_name', 'last_name')}
        label={t('signup.join_fname')}
        autoCapitalize="words"
        autoComplete="given-name"
        textContentType="givenName"
      />
      <InputField
        {...field}
        {...form.getField('last_name', 'email')}
        label={t('signup.join_lname')}
        optional
        autoCapitalize="words"
        autoComplete="family-name"
        textContentType="familyName"
      />
      <EmailField
        {...field}
        {...form.getField('email', 'password')}
        label={t('common.email')}
        // An iPhone saves the address as the user name that belongs to the new password.
        textContentType="username"
      />
      <PasswordField
        {...field}
        {...form.getField('password')}
        label={t('common.password')}
        rule={t('fields.password_rule', { length: PASSWORD_LENGTH })}
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyType="done"
        onSubmitEditing={
          agreed_to_terms && !working ? handleSubmit : form.createFocus('agreed_to_terms')
        }
      />
      <Agreement
        darkMode
        withPrivacy
        isAgreed={agreed_to_terms}
        onToggle={form.createToggle('agreed_to_terms')}
        isWanted={form.focusField === 'agreed_to_terms'}
        error={validate && !agreed_to_terms && t('common.terms_condition')}
      />
      <SubmitButton
        label={t('signup.join_action')}
        isFilled={Boolean(!isBlank(first_name) && email && password)}
        isWorking={working}
        onPress={handleSubmit}
      />
    </View>
  )
}

const signUp = (submission: Submission<Values>) => ({ ...submission, type: AUTH_NEW }) as const

const initial = { first_name: '', last_name: '', email: '', password: '', agreed_to_terms: false }

export default connect(null, { onSubmit: signUp })(
  createForm<object, Values>(
    SignupForm,
    initial,
    ['first_name', 'agreed_to_terms'],
    (value) => !value || isBlank(value),
  ),
)
