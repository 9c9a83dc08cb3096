import { type ReactNode, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { back } from '../../core/actions'
import { colors } from '../../core/colors'
import { useBackPress } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { FootInset } from '../../ui/FootInset'
import { Header } from '../../ui/Header'
import { KeyboardFrame } from '../../ui/KeyboardFrame'
import { LeaveSheet } from '../../ui/modals/LeaveSheet'
import { PICKER_WIDTH } from '../../ui/theme/pickers'
import { units } from '../../ui/theme/units'

type Props = {
  /** Goes back to an earlier step. Without it, back leaves the screen. */
  onBack?: () => void
  /** There is unsaved text: the user is asked before leaving the screen. */
  isUnsaved: boolean
  /** The text is being sent: the user can't go back and edit it. */
  isSubmitting?: boolean
  action?: ReactNode
  footer: ReactNode
  children: ReactNode
}

/** The bar above each step of the composer, and the one below, which stays above the keyboard. */
export function ComposerFrame({
  onBack,
  isUnsaved,
  isSubmitting,
  action,
  footer,
  children,
}: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const [isAsking, setIsAsking] = useState(false)

  const goBack = () => {
    if (isSubmitting) return
    Keyboard.dismiss()
    if (onBack) onBack()
    else if (isUnsaved) setIsAsking(true)
    else dispatch(back())
  }
  useBackPress(goBack)

  const stay = () => setIsAsking(false)
  const leave = () => {
    stay()
    dispatch(back())
  }
  return (
    <KeyboardFrame style={styles.screen}>
      <Header
        clear
        matchStatusBar
        backSize={units.size.icon.default}
        backButtonStyle={styles.back}
        onPressClose={goBack}
        actionContent={action}
      />
      <View style={styles.body}>{children}</View>
      <View style={styles.foot}>
        <View style={styles.footer}>{footer}</View>
        <FootInset />
      </View>
      <LeaveSheet
        isOpen={isAsking}
        title={t('posts.leave.title')}
        text={t('posts.leave.info')}
        stayLabel={t('posts.leave.keep')}
        leaveLabel={t('posts.leave.discard')}
        onStay={stay}
        onLeave={leave}
      />
    </KeyboardFrame>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  back: { backgroundColor: colors.transparent },
  body: { flex: 1 },
  foot: {
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.white,
  },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * spacing,
    width: '100%',
    maxWidth: PICKER_WIDTH,
    minHeight: 72,
    alignSelf: 'center',
    paddingHorizontal: 2 * spacing,
    paddingVertical: spacing,
  },
})
