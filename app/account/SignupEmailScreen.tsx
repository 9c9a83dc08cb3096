import { useTranslation } from '../core/texts/translation'
import { AuthPage } from './AuthPage'
import SignupForm from './SignupForm'

/** Creates an account with an email address. */
export default function SignupEmailScreen() {
  const t = useTranslation()
  return (
    <AuthPage title={t('signup.join_title')} subtitle={t('signup.join_subtitle')}>
      <SignupForm />
    </AuthPage>
  )
}
