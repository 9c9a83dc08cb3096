import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { AUTH_IN } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { getPasswordLink } from '../core/webLinks'
import { openWebPage } from '../platform/webPage'
import { connect } from '../state/connect'
import { isLandscape } from '../state/window'
import { Button } from '../ui/buttons/Button'
import { createForm, type FormProps, type Submission } from '../ui/fields/createForm'
import { EmailField } from '../ui/fields/EmailField'
import { PasswordField } from '../ui/fields/PasswordField'
import { units } from '../ui/theme/units'
import { Agreement } from './Agreement'
import { authLayout } from './authLayout'
import { ProviderButtons } from './providers/ProviderButtons'
import { SubmitButton } from './SubmitButton'
import { useAuthFields } from './useAuthFields'

type Values = { email: string; password: string; agreed_to_terms: boolean }

/** E-mail and password, or a provider. What was entered stays until the sign-in has succeeded. */
export function LoginForm(form: FormProps<Values>) {
  const t = useTranslation()
  const isOnSide = useSelector(isLandscape)
  const field = useAuthFields(form)
  const { email, password, agreed_to_terms, validate, working, handleSubmit } = form

  return (
    <View role="form" style={[authLayout.wrap, isOnSide && authLayout.wrapCondensed]}>
      <View style={[styles.fields, isOnSide && styles.row]}>
        <View style={isOnSide && styles.half}>
          <EmailField
            {...field}
            {...form.getField('email', 'password')}
            label={t('common.email')}
            // Password managers fill in the email address as the user name.
            autoComplete="username"
            textContentType="username"
          />
        </View>
        <View style={isOnSide && styles.half}>
          <PasswordField
            {...field}
            {...form.getField('password')}
            label={t('common.password')}
            returnKeyType="go"
            onSubmitEditing={working ? undefined : handleSubmit}
          />
        </View>
      </View>
      <Agreement
        darkMode
        isAgreed={agreed_to_terms}
        onToggle={form.createToggle('agreed_to_terms')}
        error={validate && !agreed_to_terms && t('signup.terms_prompt_info')}
      />
      <SubmitButton
        label={t('signin.action')}
        isFilled={Boolean(email && password)}
        isWorking={working}
        onPress={handleSubmit}
      />
      <View style={styles.providers}>
        <ProviderButtons disabled={!agreed_to_terms} />
      </View>
      <Button
        accessibilityRole="link"
        onPress={() => openWebPage(getPasswordLink())}
        style={authLayout.linkButtonWrap}
      >
        <Text style={authLayout.buttonAsLink}>
          {t('signin.forgot_password')}{' '}
          <Text style={authLayout.buttonAsLinkHighlight}>{t('signin.forgot_password_action')}</Text>
        </Text>
      </Button>
    </View>
  )
}

const signIn = ({ email, password, onSuccess, onReject }: Submission<Values>) =>
  ({ type: AUTH_IN, email, password, onSuccess, onReject }) as const

const initial = { email: '', password: '', agreed_to_terms: true }

export default connect(null, { onSubmit: signIn })(
  createForm<object, Values>(LoginForm, initial, ['agreed_to_terms'], (isAgreed) => !isAgreed),
)

const styles = StyleSheet.create({
  fields: { width: '100%' },
  row: { flexDirection: 'row', gap: 2 * units.spacing },
  half: { flex: 1 },
  providers: { width: '100%', gap: 1.5 * units.spacing, marginTop: 1.5 * units.spacing },
})
