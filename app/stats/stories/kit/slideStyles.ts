import { StyleSheet } from 'react-native'
import { colors } from '../../../core/colors'
import { centered } from '../../../ui/theme/centered'
import { gradient } from '../../../ui/theme/gradient'
import { font } from '../../../ui/theme/typography'
import { units } from '../../../ui/theme/units'

/** For other styles to spread: it has browsers break texts into lines of similar length. */
export const balanced = { textAlign: 'center', textWrapStyle: 'balance' } as const

const quiet = { ...balanced, color: '#ADADAD' }

/** The frame of a slide and its texts. */
export const slideStyles = StyleSheet.create({
  wrap: { ...centered, width: '100%', height: '100%', overflow: 'hidden' },
  headline: { ...font.headlineH2, ...balanced, color: colors.white, marginBottom: 12 },
  content: { ...font.bodyL, ...quiet },
  info: { ...font.bodyM, ...quiet },
  /** The texts near the foot, over everything else. */
  contentOuter: { position: 'absolute', bottom: '20%', width: '100%', zIndex: 1 },
  contentWrap: { alignItems: 'center', paddingHorizontal: 2 * units.spacing },
  backgroundGradient: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '100%' },
  /** Over photographs: dark at the top and the foot, and clear in the middle. */
  shade: {
    ...StyleSheet.absoluteFill,
    ...gradient(
      'linear-gradient(to top, black, rgba(0,0,0,0.9), rgba(0,0,0,0.3), rgba(0,0,0,0), rgba(0,0,0,0.3), rgba(0,0,0,0.9), black)',
    ),
  },
  /** For texts that lie on photographs. */
  onPictures: {
    textShadowColor: colors.neutralBlack,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 8,
  },
})
