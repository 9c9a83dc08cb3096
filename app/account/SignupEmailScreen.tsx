import { useTranslation } from '../core/texts/translation'
import { AuthPage } from './AuthPage'
import SignupForm from './SignupForm'

/** Makes an account by e-mail. */
export default function SignupEmailScreen() {
  const t = useTranslation()
  return (
    <AuthPage title={t('signup.join_title')} subtitle={t('signup.join_subtitle')}>
      <SignupForm />
    </AuthPage>
  )
}
