import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Button, type ButtonProps } from './buttons/Button'
import { buttonStyles } from './theme/buttons'
import { optionListStyles } from './theme/optionLists'

type ListProps = {
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A menu of rows, in groups with small headings. */
export const OptionList = ({ style, contentContainerStyle, children }: ListProps) => (
  <ScrollView
    style={[optionListStyles.base, style]}
    contentContainerStyle={[optionListStyles.contentContainer, contentContainerStyle]}
  >
    {children}
  </ScrollView>
)

/** Only the gallery shows it. */
export const OptionListHeading = ({
  text,
  style,
}: {
  text: string
  style?: StyleProp<ViewStyle>
}) => (
  <View style={[optionListStyles.heading, styles.heading, style]}>
    <Text accessibilityRole="header" style={optionListStyles.headingText}>
      {text}
    </Text>
  </View>
)

type ItemProps = ButtonProps & {
  title: string
  /** The present value, at the right. */
  subtitle?: string | null
  /** Drawn at the end of the row, such as a chevron. The children are drawn at its start. */
  after?: ReactNode
}

export const OptionListItem = ({
  title,
  subtitle,
  after,
  children,
  style,
  ...props
}: ItemProps) => (
  <Button
    {...props}
    style={[optionListStyles.itemBase, styles.item, props.disabled && buttonStyles.disabled, style]}
  >
    {children}
    <View style={optionListStyles.itemPart}>
      <Text style={optionListStyles.itemText}>{title}</Text>
    </View>
    {subtitle != null && (
      <View style={optionListStyles.itemPart}>
        <Text numberOfLines={1} style={optionListStyles.itemSecondaryText}>
          {subtitle}
        </Text>
      </View>
    )}
    {after}
  </Button>
)

const styles = StyleSheet.create({
  /** In line with the rows. */
  heading: { paddingHorizontal: 0 },
  /** The focus outline lies inside the row, because the list would clip it. */
  item: { outlineOffset: -2 },
})
