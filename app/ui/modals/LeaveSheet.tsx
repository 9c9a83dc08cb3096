import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { TextButton } from '../buttons/TextButton'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import { ModalView } from './ModalView'

type Props = {
  isOpen: boolean
  title: string
  text: string
  stayLabel: string
  leaveLabel: string
  onStay: () => void
  onLeave: () => void
}

/** Asks for confirmation before unsaved work is discarded. */
export const LeaveSheet = ({ isOpen, title, text, onStay, onLeave, ...props }: Props) => (
  <ModalView coverScreen isOpen={isOpen} onClose={onStay} style={styles.sheet}>
    <View style={styles.texts}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    <TextButton fullWidth variant="black" label={props.stayLabel} onPress={onStay} />
    <TextButton
      fullWidth
      variant="outline"
      label={props.leaveLabel}
      labelStyle={styles.critical}
      onPress={onLeave}
    />
  </ModalView>
)

const styles = StyleSheet.create({
  sheet: {
    gap: units.spacing,
    maxWidth: 560,
    justifyContent: 'flex-start',
    height: 'auto',
    minHeight: 0,
    marginBottom: 20,
    paddingBottom: units.modalPaddingHorizontal + units.size.bottomInset,
  },
  texts: { gap: units.spacing, marginBottom: 2 * units.spacing },
  title: { ...font.headlineH4, color: colors.titleBlack2 },
  text: { ...font.bodyM, color: colors.textMain },
  critical: { color: colors.critical },
})
