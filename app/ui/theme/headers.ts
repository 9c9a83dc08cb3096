import { Platform, StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { actionStyles } from './actions'
import { centered } from './centered'
import { rigid } from './rigid'
import { font } from './typography'
import { units } from './units'

const { spacing, controlsPaddingHoriz } = units
const { header: height, statusBar } = units.size
const rowHeight = height - statusBar
const buttonHeight = rowHeight + 24
const titleInset = 8 * spacing
const titleSize = units.size.icon.default

/** Widens the area that takes a touch without moving what stands around it. */
const touchPadding = { padding: 1.5 * spacing, margin: -1.5 * spacing }

/** To spread into other styles. */
export const headerShadow = {
  borderBottomWidth: 1,
  borderBottomColor: colors.border,
  shadowOpacity: 0.1,
  shadowOffset: { width: 0, height: 0.5 },
  shadowRadius: 0,
  elevation: 1,
}

/** To spread into the headers of single screens. */
export const baseHeaderStyle = {
  height: Platform.OS === 'ios' ? rowHeight : height,
  paddingTop: statusBar,
  backgroundColor: colors.header,
}

export const headerStyles = StyleSheet.create({
  base: {
    ...baseHeaderStyle,
    ...rigid,
    width: '100%',
    height,
    paddingBottom: 0,
    flexDirection: 'row',
    justifyContent: 'flex-start',
    alignItems: 'center',
    zIndex: 1,
  },
  /** What shows through it also takes touches. */
  clear: {
    pointerEvents: 'box-none',
    borderBottomColor: colors.transparent,
    elevation: 0,
    shadowOpacity: 0,
    zIndex: 5,
    backgroundColor: colors.transparent,
    height,
  },
  absolute: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 5 },
  dark: { backgroundColor: colors.neutralShadow, borderBottomColor: colors.neutralShadow },
  fixed: { zIndex: 5, height, position: 'absolute', top: 0, left: 0, right: 0 },
  secondary: { height: rowHeight, paddingTop: 0 },

  backButton: {
    ...touchPadding,
    justifyContent: 'center',
    alignItems: 'flex-start',
    height: buttonHeight,
    position: 'absolute',
    left: 1.5 * spacing,
    bottom: 0,
    zIndex: 3,
  },
  backButtonTransparentBg: {
    ...touchPadding,
    justifyContent: 'center',
    alignItems: 'flex-start',
    position: 'absolute',
    left: 1.5 * spacing,
    bottom: 24,
    height: 50,
    zIndex: 3,
    backgroundColor: 'rgba(0,0,0,0.4)',
    borderRadius: spacing / 2,
  },
  central: { flexGrow: 1 },
  titleWrap: {
    ...centered,
    height: rowHeight,
    position: 'absolute',
    bottom: 0,
    left: titleInset,
    right: 2 * titleInset,
    flex: 1,
    zIndex: 0,
  },
  title: {
    ...font.bodyS,
    color: colors.black,
    textAlign: 'center',
    lineHeight: rowHeight - 5,
  },
  titleDark: { color: colors.white },
  action: {
    ...actionStyles.action,
    ...touchPadding,
    height: buttonHeight,
    position: 'absolute',
    right: 1.5 * spacing,
    bottom: 0,
  },
  actionTitle: { ...actionStyles.actionTitle, lineHeight: rowHeight - 10 },
  actionTitleDark: actionStyles.actionTitleDark,

  collectionContainer: {
    paddingHorizontal: controlsPaddingHoriz,
    paddingBottom: 2 * spacing,
    paddingTop: 2 * spacing + statusBar,
    backgroundColor: colors.white,
  },
  collectionContainerLandscape: { paddingTop: 2 * spacing },
  collectionInner: {
    flexDirection: 'row',
    width: '100%',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  collectionTitleWrap: { flex: 1, marginHorizontal: controlsPaddingHoriz },
  collectionTitle: { ...font.headlineH4, color: colors.titleBlack2, textAlign: 'center' },
  collectionSubTitle: { ...font.bodyS, color: colors.textMain, textAlign: 'center' },
  collectionButton: { width: titleSize, height: titleSize },
})
