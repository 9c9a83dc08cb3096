import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { exploreLayout } from './theme/explore'

type Props = {
  title: string
  /** Tells in one line what it is about. */
  subtitle?: string
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One block of a page, with what it holds below its title. */
export const Section = ({ title, subtitle, style, contentStyle, children }: Props) => (
  <View style={[exploreLayout.section, style]}>
    <View style={[exploreLayout.sectionHeader, exploreLayout.sectionTitle]}>
      <Text accessibilityRole="header" style={exploreLayout.sectionTitleText}>
        {title}
      </Text>
    </View>
    {subtitle && (
      <View style={[exploreLayout.sectionHeader, exploreLayout.sectionText]}>
        <Text style={exploreLayout.text}>{subtitle}</Text>
      </View>
    )}
    <View style={[exploreLayout.sectionContent, contentStyle]}>{children}</View>
  </View>
)
