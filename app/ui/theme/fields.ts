import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { border, borderRadius } from './borders'
import { centered } from './centered'
import { rigid } from './rigid'
import { bodyLineHeightMultiplier, font } from './typography'
import { units } from './units'

const { spacing } = units

export const fieldHeight = 55
export const fieldMargin = spacing

const marginTop = 4 * spacing
const paddingHorizontal = 2 * spacing
const iconWidth = fieldHeight - 2 * spacing
const inputHeight = fieldHeight - spacing / 2

// Without a line height of its own the text stands in the middle of the field on every platform.
const { lineHeight: _, ...inputFont } = font.bodyS

export const fieldStyles = StyleSheet.create({
  base: {
    ...border,
    width: '100%',
    height: fieldHeight,
    minHeight: fieldHeight,
    paddingVertical: spacing,
    paddingHorizontal,
    marginBottom: fieldMargin,
    marginTop,
    backgroundColor: colors.lightGrey,
    borderColor: colors.lightGrey,
    borderRadius,
  },
  baseBleed: { borderLeftWidth: 0, borderRightWidth: 0, borderRadius: 0 },
  baseUnderlined: {
    marginTop: 2 * spacing,
    paddingHorizontal: 0,
    borderTopWidth: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    borderRadius: 0,
  },
  baseDarkMode: { backgroundColor: colors.blacker, borderWidth: 1, borderColor: colors.darkGrey },
  baseCheckbox: {
    flex: 1,
    backgroundColor: colors.white,
    paddingVertical: spacing + 2,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  withHint: { marginBottom: marginTop + fieldMargin },
  isFocused: { borderColor: colors.activeHighlight, backgroundColor: colors.white },
  isFocusedDarkMode: { borderColor: colors.white, backgroundColor: colors.blacker },
  isDisabled: { backgroundColor: colors.midGrey },
  isInvalid: { borderColor: colors.red },
  isBlank: { paddingVertical: spacing, marginTop: marginTop - 14 - spacing },

  label: {
    position: 'absolute',
    left: 0,
    top: 14 - 2 * spacing - marginTop,
    marginBottom: spacing,
    opacity: 1,
    zIndex: 1,
  },
  labelUnderlined: { left: 0, top: -marginTop / 2 },
  labelText: { ...font.bodyS, color: colors.textTertiary },
  labelTextCheckbox: { ...font.bodyM, color: colors.titleBlack },
  isBlankLabel: { opacity: 0 },
  isInvalidLabel: { opacity: 1 },
  isInvalidLabelText: { color: colors.red },

  input: {
    ...inputFont,
    justifyContent: 'center',
    alignItems: 'flex-start',
    flex: 1,
    margin: 0,
    padding: 0,
    color: colors.fieldLbl,
    width: '100%',
    height: inputHeight,
  },
  isBlankInput: { height: fieldHeight },
  inputWrap: {
    ...rigid,
    flexDirection: 'column',
    justifyContent: 'center',
    alignItems: 'flex-start',
    marginLeft: 0,
    marginTop: -spacing,
    paddingTop: 0,
    height: inputHeight,
  },
  inputWrapCheckbox: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  inputWrapWithIcon: { paddingLeft: iconWidth - spacing - paddingHorizontal },
  inputWrapInner: { flexDirection: 'row' },
  isBlankInputWrap: { paddingTop: 0 },

  iconWrap: {
    flex: 1,
    maxWidth: iconWidth,
    justifyContent: 'center',
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
  },
  icon: {},

  hintWrap: {
    top: 1.5 * spacing,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
  },
  hint: { marginBottom: spacing },
  hintBleed: { paddingLeft: 1, left: -paddingHorizontal },
  hintError: { color: colors.red },
  hintText: {
    fontSize: 12,
    lineHeight: 12 * bodyLineHeightMultiplier,
    color: colors.textTertiary,
    textAlign: 'right',
  },
  inputCancelButton: { ...centered, padding: spacing, marginTop: 11 },
  counterWrap: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 2 * spacing },
  counterLbl: { color: colors.tertiary },
})
