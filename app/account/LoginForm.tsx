import { StyleSheet, View } from 'react-native'
import { AUTH_IN, clearError } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { TextButton } from '../ui/buttons/TextButton'
import { createForm, type FormProps, type Submission } from '../ui/fields/createForm'
import { EmailField } from '../ui/fields/EmailField'
import { PasswordField } from '../ui/fields/PasswordField'
import { authLayout } from '../ui/layouts/auth'
import { units } from '../ui/theme/units'

type Values = { email: string; password: string }
type Own = {
  /** The fields stand side by side. */
  isOnSide: boolean
  /** Why the service refused the last sign-in. */
  refusal: ReturnType<typeof getFormError>
  onClearError: (index: number) => void
}

/** E-mail and password. What was entered stays until it was right. */
export function LoginForm({
  isOnSide,
  refusal,
  onClearError,
  email,
  password,
  validate,
  working,
  focusField,
  createChange,
  createFocus,
  handleSubmit,
}: Own & FormProps<Values>) {
  const t = useTranslation()
  // The last refusal may be older than this form, or about to be overtaken.
  const { error_messages, errors } = validate && !working ? refusal : {}
  const field = { darkMode: true, showCancel: true, inputStyle: styles.input }
  const status = { validate, focusField, errors }

  return (
    <View role="form" style={styles.form}>
      <FormAlerts displayInline errors={error_messages} clearError={onClearError} />
      <View style={isOnSide && styles.row}>
        <View style={isOnSide && styles.half}>
          <EmailField
            {...field}
            {...status}
            label={t('common.email')}
            value={email}
            onChange={createChange('email')}
            // Password managers look for the name that belongs to the password.
            autoComplete="username"
            textContentType="username"
            returnKeyType="next"
            onSubmitEditing={createFocus('password')}
          />
        </View>
        <View style={isOnSide && styles.half}>
          <PasswordField
            {...field}
            {...status}
            label={t('common.password')}
            value={password}
            onChange={createChange('password')}
            returnKeyType="go"
            onSubmitEditing={working ? undefined : handleSubmit}
          />
        </View>
      </View>
      <TextButton
        fullWidth
        variant="primary"
        label={t('signin.action')}
        loading={working}
        onPress={handleSubmit}
        wrapStyle={styles.button}
      />
    </View>
  )
}

const signIn = ({ email, password, onSuccess, onReject }: Submission<Values>) =>
  ({ type: AUTH_IN, email, password, onSuccess, onReject }) as const

export default connect((state) => ({ refusal: getFormError(state, 'auth') }), {
  onSubmit: signIn,
  onClearError: (index: number) => clearError('auth', index),
})(createForm<Own, Values>(LoginForm, { email: '', password: '' }))

const styles = StyleSheet.create({
  form: { width: '100%', marginTop: 2 * units.spacing },
  row: { flexDirection: 'row', gap: 2 * units.spacing },
  half: { flex: 1 },
  input: authLayout.inputStyle,
  button: { marginTop: 2 * units.spacing },
})
