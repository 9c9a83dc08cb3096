import { StyleSheet } from 'react-native'
import { TextButton } from '../ui/buttons/TextButton'
import { buttonStyles } from '../ui/theme/buttons'
import { units } from '../ui/theme/units'

type Props = { label: string; isFilled: boolean; isWorking: boolean; onPress: () => void }

/**
 * Stands for disabled until the form is filled, but takes a press: browsers tell what a password manager has filled in
 * only then.
 */
export const SubmitButton = ({ label, isFilled, isWorking, onPress }: Props) => (
  <TextButton
    fullWidth
    variant="primary"
    label={label}
    aria-disabled={!isFilled}
    loading={isWorking}
    onPress={onPress}
    wrapStyle={styles.button}
    style={!isFilled && buttonStyles.disabled}
  />
)

const styles = StyleSheet.create({ button: { marginTop: units.spacing } })
