import { useTranslation } from '../../core/texts/translation'
import { InputField, type InputFieldProps } from './InputField'
import { isEmail } from './validity'

export function EmailField({ validate = false, isInvalid, error, ...props }: InputFieldProps) {
  const t = useTranslation()
  const isWrong = isInvalid || (validate && !props.optional && !isEmail(props.value))
  return (
    <InputField
      name="email"
      type="email-address"
      textContentType="emailAddress"
      autoComplete="email"
      autoCorrect={false}
      {...props}
      error={isWrong ? t('fields.check_email') : error}
    />
  )
}
