import { StatusBar, StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

export const splashLayout = StyleSheet.create({
  container: { ...centered, flex: 1, backgroundColor: colors.neutralShadow },
  // Android centres the system's own splash image on the whole display, status bar included.
  backgroundImage: { width: 200, height: 200, marginTop: StatusBar.currentHeight ?? 0 },
  loadingSpinner: {
    position: 'absolute',
    bottom: units.size.navClearanceBottom,
    flex: 1,
    justifyContent: 'flex-end',
  },
  spinner: { marginBottom: units.spacing },
  loadingMsg: { ...font.bodyS, color: colors.neutralWhite },
})
