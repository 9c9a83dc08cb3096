import type { ReactNode } from 'react'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { useWindow } from '../ui/theme/useWindow'
import { getChallengeLayout } from './challengeLayout'

type Props = {
  title?: string
  /** Follows the title, in grey. */
  subtitle?: string
  /** Title and content stand in the middle. */
  centered?: boolean
  /** Light grey, with round corners at the top. */
  rounded?: boolean
  /** White on black. */
  dark?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** One block of the page of a challenge, a meetup or an article. */
export function Section({ title, subtitle, centered, rounded, dark, style, children }: Props) {
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const ground = [rounded && look.sectionStyleRounded, dark && look.sectionStyleDark]
  return (
    <View style={[look.section, ground, style]}>
      {title && (
        <View style={[look.sectionHeader, centered && look.sectionHeaderCenter]}>
          <Text
            accessibilityRole="header"
            style={[
              centered ? look.sectionHeaderText : look.sectionTitleText,
              dark && look.sectionTextLight,
            ]}
          >
            {title}
          </Text>
          {subtitle && <Text style={look.sectionTitleSuffixText}>{subtitle}</Text>}
        </View>
      )}
      {children && (
        <View style={[look.sectionContent, centered && look.sectionContentC]}>{children}</View>
      )}
    </View>
  )
}
