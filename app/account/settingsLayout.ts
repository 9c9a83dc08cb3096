import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { centered } from '../ui/theme/centered'
import { rigid } from '../ui/theme/rigid'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

const { spacing } = units

export const settingsLayout = StyleSheet.create({
  scrollWrapper: { flex: 1, backgroundColor: colors.white },
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-start',
    backgroundColor: colors.white,
    paddingHorizontal: units.controlsPaddingHoriz,
    paddingBottom: units.size.navClearanceBottom + 20,
  },
  infoWrap: {
    ...rigid,
    width: '100%',
    height: units.size.avatar.xxlarge + 6 * units.headerSpacing,
    backgroundColor: colors.white,
  },
  item: { backgroundColor: colors.white },
  chevron: { alignSelf: 'center', color: colors.textTertiary, paddingLeft: spacing },
  profileAction: { alignSelf: 'center' },
  actionStyle: {
    ...centered,
    backgroundColor: colors.btnBgLight,
    height: 44,
    minWidth: 74,
    padding: 0,
    borderRadius: units.borderRadius,
  },
  actionTitle: {
    padding: 0,
    margin: 0,
    color: colors.black,
    justifyContent: 'center',
    lineHeight: 25,
  },
  actionStyleLink: { width: '100%', marginBottom: spacing },
  actionLabelCritical: { ...font.bodyMBold, color: colors.critical },
  modalActionWrapper: { marginTop: 2 * spacing },
  modalHeadline: {
    ...font.headlineH3,
    marginBottom: 2 * spacing,
    color: colors.black,
    textAlign: 'center',
  },
  modalParagraph: { ...font.bodyS, color: colors.textMain, marginBottom: spacing },
  w100: { width: '100%' },
  editOptions: { marginBottom: 4 * spacing },
  notAuthEditOptions: { marginTop: 6 * spacing, marginBottom: 4 * spacing },
  notAuthWrap: { width: '100%', marginTop: 4 * spacing, alignItems: 'center' },
  notAuthTitleWrap: { width: '100%', marginTop: 2 * spacing },
  notAuthTitle: { ...font.headlineH3, flex: 1, color: colors.blacker, textAlign: 'center' },
})
