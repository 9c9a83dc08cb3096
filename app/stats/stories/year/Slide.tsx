import type { ReactNode } from 'react'
import { View } from 'react-native'
import { colors } from '../../../core/colors'
import { Rising } from '../kit/Rising'
import { slideStyles } from '../kit/slideStyles'
import { Headline } from './Headline'
import { yearInReviewStyles as styles } from './yearInReviewStyles'

type Props = { color?: string; children: ReactNode }

export const Slide = ({ color, children }: Props) => (
  <View style={[slideStyles.wrap, { backgroundColor: color }]}>{children}</View>
)

/** What a page says, near its foot. */
export const Foot = ({ children }: { children: ReactNode }) => (
  <View style={slideStyles.contentOuter}>{children}</View>
)

type BlockProps = { delay?: number; children: ReactNode }

export const Block = (props: BlockProps) => <Rising {...props} style={styles.block} />

/** A headline that can be read on anything. */
export const Pill = ({ text, isDark = false }: { text: string; isDark?: boolean }) => (
  <View style={isDark ? styles.pillDark : styles.pillLight}>
    <Headline text={text} color={isDark ? colors.neutralWhite : colors.neutralBlack} />
  </View>
)
