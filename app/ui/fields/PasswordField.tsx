import { useTranslation } from '../../core/texts/translation'
import { InputField, type InputFieldProps } from './InputField'
import { isPassword } from './validity'

export function PasswordField({ validate = false, isInvalid, error, ...props }: InputFieldProps) {
  const t = useTranslation()
  const isWrong = isInvalid || (validate && !isPassword(props.value))
  return (
    <InputField
      name="password"
      textContentType="password"
      autoComplete="current-password"
      {...props}
      secureTextEntry
      error={isWrong ? t('fields.check_password') : error}
    />
  )
}
