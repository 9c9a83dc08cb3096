import { useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { Id } from '../../../core/api'
import { AnimatedImageRow } from './AnimatedImageRow'
import { Moving } from './Moving'
import { fadeIn } from './motion'
import { pick } from './rows'

type Props = {
  ids: readonly Id[]
  itemWidth?: number
  itemHeight?: number
  delay?: number
  style?: StyleProp<ViewStyle>
}

/** Some of the media in random order. The choice stays when more of them load. */
export const RandomRow = (props: Props) => <PickedRow key={`${props.ids.length > 0}`} {...props} />

function PickedRow({ ids, itemWidth, itemHeight, delay, style }: Props) {
  const [picked] = useState(() => pick(ids))
  return (
    <Moving motion={fadeIn(delay)} aria-hidden style={[styles.row, style]}>
      <AnimatedImageRow {...picked} itemWidth={itemWidth} itemHeight={itemHeight} />
    </Moving>
  )
}

const styles = StyleSheet.create({ row: { width: '100%', overflow: 'hidden', zIndex: 1 } })
