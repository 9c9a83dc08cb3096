import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { exploreLayout } from '../../ui/layouts/explore'
import { units } from '../../ui/theme/units'

type Props = {
  title?: string
  subtitle?: string
  addmargin?: boolean
  noborder?: boolean
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** One block of the hub, with what it holds below its title. */
export const HubSection = ({
  title,
  subtitle,
  addmargin = false,
  noborder = false,
  contentStyle,
  children,
}: Props) => (
  <View style={[exploreLayout.section, addmargin && styles.apart, noborder && styles.borderless]}>
    {title ? (
      <View style={[exploreLayout.sectionHeader, exploreLayout.sectionTitle]}>
        <Text accessibilityRole="header" style={exploreLayout.sectionTitleText}>
          {title}
        </Text>
      </View>
    ) : null}
    {subtitle ? (
      <View style={[exploreLayout.sectionHeader, exploreLayout.sectionText]}>
        <Text style={exploreLayout.text}>{subtitle}</Text>
      </View>
    ) : null}
    <View style={[exploreLayout.sectionContent, contentStyle]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  apart: { marginTop: units.controlsPaddingVert },
  borderless: { borderBottomWidth: 0 },
})
