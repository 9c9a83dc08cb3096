import { StyleSheet } from 'react-native'
import { colors } from '../../../core/colors'
import { font } from '../../../ui/theme/typography'
import { RadiusValues, units } from '../../../ui/theme/units'
import { balanced } from '../kit/slideStyles'

const { spacing } = units

const text = (fontSize: number, lineHeight: number, color: string) => ({
  ...font.bodyM,
  ...balanced,
  fontSize,
  lineHeight,
  color,
})

const pill = {
  paddingVertical: spacing,
  paddingHorizontal: 2 * spacing,
  borderRadius: RadiusValues.PILL,
  marginBottom: 2 * spacing,
}

/** Texts and boxes of the story of a year. Headlines take their size from their words. */
export const yearInReviewStyles = StyleSheet.create({
  headline: { ...font.headlineH2, ...balanced, letterSpacing: -2, color: colors.white },
  content: text(20, 26, colors.white),
  contentDark: text(20, 26, colors.neutralBlack),
  contentL: text(24, 31.2, colors.white),
  contentS: text(18, 23.4, colors.white),
  pillLight: { ...pill, backgroundColor: colors.neutralWhite },
  pillDark: { ...pill, backgroundColor: colors.neutralBlack },
  block: { alignItems: 'center', width: '100%', paddingHorizontal: 2 * spacing },
  /** Dims the pictures behind the texts. It exceeds the page, since its edge would let a line of them through. */
  background: { position: 'absolute', inset: -1, backgroundColor: 'rgba(0,0,0,0.7)' },
})
