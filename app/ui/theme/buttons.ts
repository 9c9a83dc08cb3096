import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { font } from './typography'
import { units } from './units'

const { spacing, buttonBorderRadius: borderRadius } = units

/** The icon's colour in each variant. An outlined button shows an icon only in a colour of its own. */
export const buttonColors = {
  default: colors.neutralShadow,
  blue: colors.white,
  plain: colors.darkGrey,
  primary: colors.white,
  secondary: colors.primary,
  tag: colors.neutralShadow,
  white: colors.neutralShadow,
  dark: colors.black,
  black: colors.white,
  glass: colors.neutralWhite,
  outline: colors.transparent,
  alien: colors.white,
  jellyfish: colors.white,
  papaya: colors.white,
  strawberry: colors.white,
  sunshine: colors.white,
  darkGrey: colors.white,
}

export type ButtonVariant = keyof typeof buttonColors

/** The label of each variant, and the parts that all buttons share. */
export const buttonStyles = StyleSheet.create({
  default: { color: colors.neutralShadow },
  blue: { color: colors.white },
  plain: { color: colors.darkGrey },
  primary: { ...font.labelSmall, color: colors.white },
  secondary: { color: colors.primary },
  tag: { color: colors.neutralShadow, textTransform: 'capitalize' },
  white: { color: colors.neutralShadow },
  dark: { color: colors.neutralShadow },
  black: { color: colors.white },
  glass: { color: colors.neutralWhite },
  outline: { color: colors.neutralShadow },
  alien: { color: colors.white },
  jellyfish: { color: colors.white },
  papaya: { color: colors.white },
  strawberry: { color: colors.white },
  sunshine: { color: colors.white },
  darkGrey: { color: colors.white },

  base: { ...centered, flexDirection: 'row', position: 'relative', overflow: 'hidden' },
  labelWithSuffix: { flexDirection: 'row' },
  labelWithSuffixEvenSpaced: { flex: 1, justifyContent: 'space-around' },
  disabled: { opacity: 0.4 },
  fullWidth: { width: '100%' },
  leftText: { justifyContent: 'space-between', paddingHorizontal: 2 * spacing },
  icon: { marginTop: 1 - spacing, marginBottom: -spacing - 1, marginRight: spacing },
  iconRight: { marginTop: 1 - spacing, marginBottom: -spacing - 1, marginLeft: spacing },
  text: { maxWidth: '90%' },
  link: { color: colors.blue },
})

/** The box of each variant. */
export const textButtonVariants = StyleSheet.create({
  default: { backgroundColor: colors.neutral300, height: units.buttonHeight, borderRadius },
  blue: {
    backgroundColor: colors.facebook,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.1)',
    borderRadius,
  },
  plain: { borderWidth: 0, backgroundColor: colors.transparent },
  primary: { backgroundColor: colors.primary, borderRadius },
  secondary: { borderWidth: 1, borderColor: colors.primary, borderRadius },
  tag: {
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius,
  },
  white: { backgroundColor: colors.white, borderRadius },
  dark: { borderWidth: 1, borderColor: 'rgba(0,0,0,1)', borderRadius },
  black: { backgroundColor: colors.neutralShadow, borderRadius },
  glass: { backgroundColor: colors.hardlyVisible, borderRadius },
  outline: { borderWidth: 1, borderColor: colors.neutral400, borderRadius },
  alien: { backgroundColor: colors.alien, borderRadius },
  jellyfish: { backgroundColor: colors.jellyfish, borderRadius },
  papaya: { backgroundColor: colors.papaya, borderRadius },
  strawberry: { backgroundColor: colors.strawberry, borderRadius },
  sunshine: { backgroundColor: colors.sunshine, borderRadius },
  darkGrey: { backgroundColor: colors.neutral900, borderRadius },
})

/** The box of each size, applied after the variant's. */
export const textButtonSizes = StyleSheet.create({
  tiny: { padding: 0 },
  small: { height: units.buttonHeightSmall, paddingHorizontal: 4 * spacing },
  default: { height: units.buttonHeight, paddingHorizontal: 4 * spacing },
  large: {
    paddingTop: 2 * spacing - 1,
    paddingBottom: 2 * spacing + 2,
    paddingHorizontal: 3 * spacing,
  },
  main: {
    paddingTop: 1.5 * spacing - 1,
    paddingBottom: 1.5 * spacing + 1,
    paddingHorizontal: 3 * spacing,
  },
  dark: { paddingTop: 11, paddingBottom: 14, paddingHorizontal: 2 * spacing },
})

export type ButtonSize = keyof typeof textButtonSizes

export const textButtonSizesText = StyleSheet.create({
  tiny: font.buttonTiny,
  small: font.labelSmall,
  default: font.labelDefault,
  large: font.labelDefault,
  main: font.labelSmall,
  dark: font.labelSmall,
})

/** To spread into other styles. */
export const buttonShadow = {
  shadowOpacity: 0.08,
  shadowOffset: { width: 0, height: 1 },
  shadowRadius: 2,
  elevation: 0.5,
}

/** The room that layouts keep free for a button; the buttons themselves are drawn by their sizes. */
export const buttonHeights = {
  tag: 50,
  tagSmall: 45,
  primary: 55,
  tiny: font.buttonTiny.lineHeight,
  small: font.labelSmall.lineHeight + (spacing - 1) + spacing,
  default: font.labelDefault.lineHeight + 11 + 14,
  dark: font.labelSmall.lineHeight + 11 + 14,
  large: font.labelDefault.lineHeight + (2 * spacing - 1) + (2 * spacing + 2),
  main: font.labelSmall.lineHeight + 3 * spacing,
}
