import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { buttonShadow } from './buttons'
import { centered } from './centered'
import { font } from './typography'
import { units } from './units'

const { spacing, controlsPaddingVert } = units

/** The action at the end of a header. */
export const actionStyles = {
  action: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', zIndex: 3 },
  actionTitle: { ...font.bodyS, color: colors.blue },
  actionTitleDark: { color: colors.white },
} as const

const belowStatusBar = controlsPaddingVert + units.size.statusBar

/** Bordered buttons, and the round ones that float over a picture. */
export const actionButtonStyles = StyleSheet.create({
  action: {
    ...centered,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: colors.borderDark,
    borderRadius: 10,
    height: 46,
    maxHeight: 46,
    minWidth: 116,
  },
  actionSquared: { minWidth: 0, width: 50, marginBottom: 0, marginRight: spacing },
  actionDark: { borderColor: colors.white },
  actionLight: { borderColor: 'rgba(50,50,50,0.1)', backgroundColor: colors.white },
  actionShadowed: buttonShadow,
  actionPrimary: { borderColor: 'rgba(50,50,50,0.1)', backgroundColor: colors.primary },
  actionIcon: { marginLeft: -spacing / 2 },
  actionTitle: { ...font.bodyS, color: colors.white },
  actionTitleDark: { color: colors.white },
  actionTitleLight: { color: colors.primary },
  actionBack: {
    ...centered,
    backgroundColor: 'rgba(0,0,0,0.4)',
    borderWidth: 0.1,
    borderColor: 'rgba(0,0,0,0.4)',
    width: 43,
    height: 43,
    borderRadius: 22,
    marginTop: belowStatusBar,
    top: 0,
    left: 0,
  },
  actionBackNoStatusBar: { marginTop: controlsPaddingVert },
  actionBackClear: {
    backgroundColor: colors.transparent,
    borderWidth: 0.1,
    borderColor: colors.transparent,
  },
  actionBackGrey: {
    marginTop: belowStatusBar,
    backgroundColor: colors.btnBgLight,
    borderWidth: 0.1,
    borderColor: colors.btnBgLight,
  },
  actionBackBlack: {
    marginTop: belowStatusBar,
    backgroundColor: colors.black,
    borderWidth: 0.1,
    borderColor: colors.black,
  },
})
