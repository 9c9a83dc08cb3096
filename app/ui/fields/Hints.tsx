import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { nameField } from '../../core/texts/text'
import { useTranslation } from '../../core/texts/translation'
import { fieldStyles } from '../theme/fields'
import { font } from '../theme/typography'
import { units } from '../theme/units'

/** What the service found wrong, by the name of the field. */
export type FieldErrors = Readonly<Record<string, readonly string[] | undefined>>

export const getErrors = (errors: FieldErrors | null | undefined, name: string | undefined) =>
  errors && name && Object.hasOwn(errors, name) ? errors[name] : undefined

type HintProps = { isError?: boolean; solo?: boolean; bleed?: boolean; children: ReactNode }

/** One line of help, or of what is wrong. */
export const InputHint = ({
  isError = false,
  solo = false,
  bleed = false,
  children,
}: HintProps) => (
  <View
    style={[
      fieldStyles.hint,
      solo && [fieldStyles.hintWrap, styles.flowing],
      bleed && fieldStyles.hintBleed,
    ]}
  >
    <Text style={[font.bodyS, fieldStyles.hintText, isError && fieldStyles.hintError]}>
      {children}
    </Text>
  </View>
)

type Props = {
  /** The field refers to these lines by this id (`aria-describedby`). */
  id: string
  /** The field is empty and should not be. */
  blank: boolean
  bleed: boolean
  error?: string | null
  errors?: readonly string[]
  hint?: string
  rule?: string
  label?: ReactNode
}

/** The lines under a field: the most important message of all, and the rule for the entry. */
export const Hints = ({ id, rule, ...props }: Props) => (
  <View id={id} aria-live="polite" style={styles.lines}>
    <HintLines {...props} />
    {rule && (
      <InputHint solo bleed={props.bleed}>
        {rule}
      </InputHint>
    )}
  </View>
)

function HintLines({ blank, bleed, error, errors, hint, label }: Omit<Props, 'id' | 'rule'>) {
  const t = useTranslation()
  const problem = error || (blank && t('fields.blank'))
  if (problem || hint !== undefined) {
    return (
      <InputHint solo bleed={bleed} isError={Boolean(problem)}>
        {problem || hint}
      </InputHint>
    )
  }
  return (
    errors && (
      <View style={styles.list}>
        {errors.map((message) => (
          <InputHint key={message} isError bleed={bleed}>
            {nameField(message, label)}
          </InputHint>
        ))}
      </View>
    )
  )
}

const styles = StyleSheet.create({
  /** In line with the text in the field, and apart from the label of the next. */
  lines: { paddingHorizontal: 2 * units.spacing, marginBottom: units.spacing },
  /** Long lines push away what follows. */
  flowing: { top: 0 },
  list: { alignItems: 'flex-end' },
})
