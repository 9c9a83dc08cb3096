import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import type { Id } from '../../../core/api'
import { useStoryFrame } from '../frame'
import { RandomRow } from '../kit/RandomRow'
import { Text } from '../kit/Text'
import { Block, Foot, Pill, Slide } from './Slide'
import { yearInReviewStyles } from './yearInReviewStyles'

type Props = {
  color: string
  art: ReactNode
  ids: readonly Id[]
  title: string
  subtitle: string
}

/** One of the year's totals, below a row of media. */
export function Total({ color, art, ids, title, subtitle }: Props) {
  const { height } = useStoryFrame()
  return (
    <Slide color={color}>
      {art}
      <RandomRow ids={ids} itemHeight={0.34 * height} style={styles.row} />
      <Foot>
        <Block>
          <Pill isDark text={title} />
        </Block>
        <Block delay={100}>
          <Text style={yearInReviewStyles.contentDark}>{subtitle}</Text>
        </Block>
      </Foot>
    </Slide>
  )
}

const styles = StyleSheet.create({ row: { marginBottom: '30%' } })
