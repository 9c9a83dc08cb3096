import { useSelector } from 'react-redux'
import { useTranslation } from '../core/texts/translation'
import { isLandscape } from '../state/window'
import { AuthPage } from './AuthPage'
import LoginForm from './LoginForm'

/** Signs in someone who has an account. */
export default function LoginScreen() {
  const t = useTranslation()
  const isOnSide = useSelector(isLandscape)
  return (
    <AuthPage
      title={t('signin.title')}
      subtitle={isOnSide ? undefined : t('signin.subtitle')}
      remembersRefusal
    >
      <LoginForm />
    </AuthPage>
  )
}
