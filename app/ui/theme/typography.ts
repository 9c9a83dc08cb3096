import { Platform } from 'react-native'

/** On Android a font has the name of its file, which can't have a hyphen. */
export const typefaceName = Platform.OS === 'android' ? 'PlimoSans_Medium' : 'PlimoSans-Medium'

/** The browser uses the system's typeface until ours has loaded, and for letters that ours lacks. */
const typeface = Platform.OS === 'web' ? `${typefaceName}, system-ui, sans-serif` : typefaceName

export const fontFamilies = {
  headline: typeface,
  body: typeface,
  bodyBold: typeface,
  bodyLight: typeface,
  label: typeface,
}

export const headlineLineHeightMultipliers = { H1: 1.3, H2: 1.3, H3: 1.3, H4: 1.3, H5: 1.3 }
export const headlineLetterSpacingMultiplier = -0.04
export const bodyLineHeightMultiplier = 1.6
export const bodyLetterSpacingMultiplier = -0.03
export const labelLineHeightMultiplier = 1.3

/** How far a text that must fit its lines may shrink. */
export const MINIMUM_FONT_SCALE = 0.85

const fontWeight = '500' as const

const headline = (level: keyof typeof headlineLineHeightMultipliers, fontSize: number) => ({
  fontFamily: fontFamilies.headline,
  fontSize,
  lineHeight: fontSize * headlineLineHeightMultipliers[level],
  letterSpacing: fontSize * headlineLetterSpacingMultiplier,
  fontWeight,
})

const body = (fontFamily: string, fontSize: number) => ({
  fontFamily,
  fontSize,
  lineHeight: fontSize * bodyLineHeightMultiplier,
  letterSpacing: fontSize * bodyLetterSpacingMultiplier,
  fontWeight,
})

const label = (fontSize: number) => ({
  fontFamily: fontFamilies.label,
  fontSize,
  lineHeight: fontSize * labelLineHeightMultiplier,
  letterSpacing: 0,
  fontWeight,
})

/** Other systems find the bold face by its weight. */
export const iosBoldName = 'PlimoSans-Bold'

/** To spread into texts that must look bold, after their role. */
export const bold = {
  ...(Platform.OS === 'ios' && { fontFamily: iosBoldName }),
  fontWeight: '700',
} as const

/** Text styles by role. The bold and light forms look like the plain one: see `bold`. */
export const font = {
  headlineH1: headline('H1', 40),
  headlineH2: headline('H2', 32),
  headlineH3: headline('H3', 24),
  headlineH4: headline('H4', 20),
  headlineH5: headline('H5', 18),
  bodyL: body(fontFamilies.body, 18),
  bodyLBold: body(fontFamilies.bodyBold, 18),
  bodyLLight: body(fontFamilies.bodyLight, 18),
  bodyM: body(fontFamilies.body, 16),
  bodyMBold: body(fontFamilies.bodyBold, 16),
  bodyMLight: body(fontFamilies.bodyLight, 16),
  bodyS: body(fontFamilies.body, 14),
  bodySBold: body(fontFamilies.bodyBold, 14),
  bodySLight: body(fontFamilies.bodyLight, 14),
  labelDefault: label(18),
  labelSmall: label(16),
  buttonTiny: label(11),
}
