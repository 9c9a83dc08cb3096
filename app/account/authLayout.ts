import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { spacing } = units

/** The styles of the screens for signing in and signing up. */
export const authLayout = StyleSheet.create({
  bg: { backgroundColor: colors.black },
  container: { ...centered, flex: 1, flexDirection: 'column', width: '100%' },
  content: { flex: 1, justifyContent: 'flex-end', width: '100%' },
  contentScroller: { width: '100%' },
  contentWrap: { ...centered, width: '100%', marginBottom: units.size.navClearanceBottom },
  logoLandscape: { ...centered, flexDirection: 'row' },
  titleWrapLandscape: { marginLeft: 2 * spacing, marginBottom: spacing / 2 },
  title: { ...font.headlineH3, width: '100%', textAlign: 'left', color: colors.white },
  titleLrg: font.headlineH1,
  textCentered: { textAlign: 'center' },
  infoText: { ...font.bodyL, color: colors.darkGrey },
  titleMarginTop: {
    marginTop: 3 * spacing,
    width: '100%',
    paddingLeft: spacing,
    paddingRight: spacing,
    alignItems: 'center',
  },
  buttonWrapLandscape: { ...centered, flexDirection: 'row', marginTop: 3 * spacing },
  buttonContentLandscape: { flex: 1, paddingLeft: spacing / 2, paddingRight: spacing / 2 },
  buttonEmail: { borderWidth: 1, borderColor: '#29292B', backgroundColor: colors.blacker },
  buttonSkipWrapper: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    position: 'absolute',
    top: units.size.statusBar,
    width: '100%',
  },
  buttonSkip: {
    width: 80,
    height: units.buttonHeight,
    marginLeft: 2 * spacing,
    marginRight: 2 * spacing,
  },
  inputsWrap: { marginTop: 3 * spacing, paddingLeft: spacing, paddingRight: spacing },
  inputsWrapExtraPadding: { paddingLeft: 2 * spacing, paddingRight: 2 * spacing },
  inputMargin: { marginBottom: spacing },
  buttonLbl: font.bodyLBold,
  buttonIcon: { position: 'absolute', left: 2 * spacing, marginLeft: 0 },
  linkButtonWrap: { marginTop: 2 * spacing },
  linkButtonLblWrap: { flexDirection: 'row' },
  backgroundImage: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    right: 0,
    width: '100%',
    height: '100%',
    flexDirection: 'row',
  },
  buttonAsLink: { ...font.bodyL, color: colors.darkGrey, textAlign: 'center' },
  buttonAsLinkHighlight: { ...font.bodyLBold, color: colors.white },
  links: { alignSelf: 'center' },
  button: {
    width: '100%',
    height: units.buttonHeight,
    borderRadius: units.buttonBorderRadius,
    marginBottom: 2 * spacing,
  },
  appleButton: { marginBottom: 15 },
  formButton: { marginTop: spacing },
  wrap: { marginTop: 3 * spacing, width: '100%', alignItems: 'center' },
  wrapCondensed: { marginTop: spacing },
  checkWrap: { paddingTop: 0, paddingBottom: 0 },
  inputStyle: { ...font.bodyLBold, color: colors.white },
  termsError: {
    marginTop: -2 * spacing,
    marginBottom: spacing,
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
  },
  settings: {
    borderWidth: 2,
    borderColor: colors.barelyThere,
    borderRadius: 10,
    height: 46,
    width: 50,
  },
})
