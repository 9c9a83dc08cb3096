import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { onAutofill } from '../platform/autofill'
import { TextButton } from '../ui/buttons/TextButton'
import { units } from '../ui/theme/units'

type Props = { label: string; isFilled: boolean; isWorking: boolean; onPress: () => void }

/** Submits a form. It is enabled once the form is filled, by hand or by a password manager. */
export function SubmitButton({ label, isFilled, isWorking, onPress }: Props) {
  const [isAutofilled, setIsAutofilled] = useState(false)
  useEffect(() => onAutofill(() => setIsAutofilled(true)), [])
  return (
    <TextButton
      fullWidth
      variant="primary"
      label={label}
      disabled={!isFilled && !isAutofilled}
      loading={isWorking}
      onPress={onPress}
      wrapStyle={styles.button}
    />
  )
}

const styles = StyleSheet.create({ button: { marginTop: units.spacing } })
