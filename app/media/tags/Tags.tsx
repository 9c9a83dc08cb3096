/*
 * Lays out search terms as buttons in a single scrolling row of fixed height. The props shared by
 * all buttons are passed on unchanged, and each `SearchButton` searches for its own term.
 */
import type { ComponentProps, ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Strip } from '../../ui/scrolling/Strip'
import { buttonHeights } from '../../ui/theme/buttons'
import { units } from '../../ui/theme/units'
import SearchButton from './SearchButton'

/**
 * The height of a tag button plus 1.5 spacings above and below it, as the content is centered.
 * Exported so that other layouts can reckon with the row.
 */
export const tagsHeight = buttonHeights.tag + 3 * units.spacing

type Button = ComponentProps<typeof SearchButton>
type Props = Pick<Button, 'baseTerm' | 'mediaId' | 'trackingLabel' | 'vertical' | 'labelStyle'> & {
  tags?: readonly string[]
  /**
   * When left out, undefined reaches `SearchButton`, whose default 'tag' then applies.
   */
  tagButtonVariant?: Button['variant']
  tagStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  /** Stands before the terms. */
  children?: ReactNode
}

/** Search terms in one row that scrolls sideways. */
export function Tags({
  tags = [],
  tagButtonVariant,
  tagStyle,
  style,
  contentStyle,
  children,
  ...button
}: Props) {
  // Without terms the `children` disappear too, so a heading never stands alone.
  if (tags.length === 0) return null
  return (
    <Strip>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.row, style]}
        contentContainerStyle={[styles.content, contentStyle]}
      >
        {children}
        {tags.map((term) => (
          <SearchButton
            key={term}
            {...button}
            term={term}
            variant={tagButtonVariant}
            style={tagStyle}
          />
        ))}
      </ScrollView>
    </Strip>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: tagsHeight },
  content: { alignItems: 'center', gap: units.spacing },
})
