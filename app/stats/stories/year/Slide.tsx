import type { ReactNode } from 'react'
import { View } from 'react-native'
import { colors } from '../../../core/colors'
import { units } from '../../../ui/theme/units'
import { useStoryFrame } from '../frame'
import { fitLines } from '../kit/fitWords'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'
import { Headline } from './Headline'
import { yearInReviewStyles as styles } from './yearInReviewStyles'

type Props = { color?: string; children: ReactNode }

export const Slide = ({ color, children }: Props) => (
  <View style={[slideStyles.wrap, { backgroundColor: color }]}>{children}</View>
)

/** The texts of a page, near its foot. */
export const Foot = ({ children }: { children: ReactNode }) => (
  <View style={slideStyles.contentOuter}>{children}</View>
)

type BlockProps = { delay?: number; children: ReactNode }

export const Block = (props: BlockProps) => <Rising {...props} style={styles.block} />

/** A headline with a background, which makes it readable in front of anything. */
export function Pill({ text, isDark = false }: { text: string; isDark?: boolean }) {
  const { width } = useStoryFrame()
  return (
    <View style={isDark ? styles.pillDark : styles.pillLight}>
      <Headline
        {...fitLines(text, 40, width - 8 * units.spacing)}
        color={isDark ? colors.neutralWhite : colors.neutralBlack}
      />
    </View>
  )
}
