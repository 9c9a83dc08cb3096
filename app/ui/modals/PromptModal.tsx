import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { units } from '../theme/units'
import { FittedContent, useFittedScroll } from './FittedContent'
import { type ModalProps, ModalView } from './ModalView'

type Props = ModalProps & { contentStyle?: StyleProp<ViewStyle> }

/** A question in the middle of the screen, as high as what it holds. */
export function PromptModal({ style, contentStyle, children, ...props }: Props) {
  const { scroll, content } = useFittedScroll()
  return (
    <ModalView {...props} scroll={scroll} style={[styles.box, style]}>
      <FittedContent content={content} style={[styles.content, contentStyle]}>
        {children}
      </FittedContent>
    </ModalView>
  )
}

const styles = StyleSheet.create({
  box: {
    justifyContent: 'flex-start',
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
  content: { gap: 2 * units.spacing },
})
