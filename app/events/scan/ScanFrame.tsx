import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { actionButtonStyles } from '../../ui/theme/actions'
import { units } from '../../ui/theme/units'

/** The black screen of the scanner, with the way back. */
export const ScanFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <StatusBar translucent barStyle="light-content" backgroundColor={colors.blacker} />
    <MeetupEventHeader />
    {children}
  </View>
)

/** A header with only a back button, for pictures and dark backgrounds. */
export const MeetupEventHeader = () => (
  <View style={styles.header}>
    <CloseButton
      icon="arrowUpLeft"
      color={colors.white}
      size="large"
      style={[actionButtonStyles.actionBack, actionButtonStyles.actionBackClear, styles.back]}
    />
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.blacker },
  header: {
    position: 'absolute',
    top: units.size.statusBar,
    left: 0,
    right: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: units.spacing,
  },
  back: { marginTop: 0 },
})
