import { StyleSheet } from 'react-native'
import { units } from '../theme/units'
import { type ModalProps, ModalView } from './ModalView'

/** A question in the middle of the screen, as high as what it holds. */
export const PromptModal = ({ style, ...props }: ModalProps) => (
  <ModalView {...props} style={[styles.box, style]} />
)

const styles = StyleSheet.create({
  box: {
    justifyContent: 'flex-start',
    gap: 2 * units.spacing,
    width: '91%',
    maxWidth: 375,
    height: 'auto',
    minHeight: 0,
    maxHeight: '90%',
    marginTop: 'auto',
    marginBottom: 'auto',
    paddingTop: units.modalPaddingHorizontal,
    paddingBottom: units.modalPaddingHorizontal,
  },
})
