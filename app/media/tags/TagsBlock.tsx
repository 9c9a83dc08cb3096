import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { units } from '../../ui/theme/units'
import SearchButton from './SearchButton'

type Props = {
  tags?: readonly string[]
  trackingLabel?: string
  tagStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** Stands before the terms. */
  children?: ReactNode
}

/** Search terms in as many lines as they need. */
export const TagsBlock = ({ tags = [], trackingLabel, tagStyle, style, children }: Props) =>
  tags.length > 0 && (
    <View style={[styles.block, style]}>
      {children}
      {tags.map((term) => (
        <SearchButton
          key={term}
          term={term}
          trackingLabel={trackingLabel}
          style={[styles.tag, tagStyle]}
          wrapStyle={styles.tag}
        />
      ))}
    </View>
  )

const styles = StyleSheet.create({
  block: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: units.spacing },
  /** A long term is cut off at the end of its line. */
  tag: { maxWidth: '100%' },
})
