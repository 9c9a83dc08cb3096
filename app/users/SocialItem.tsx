import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../core/colors'
import { isWebPage } from '../platform/webPage'
import { LinkButton } from '../ui/buttons/LinkButton'
import { Icon, type IconName } from '../ui/Icon'
import { units } from '../ui/theme/units'
import { userLayout } from './userLayout'

type Props = {
  /** What the member wrote: anything. */
  value?: string | null
  /** Stands in place of it. */
  label?: string
  icon?: IconName
  /** What the icon stands for: many have the same name at each. */
  site?: string
  /** Makes a web address of it. */
  transform?: (value: string) => string
  style?: StyleProp<ViewStyle>
}

/** Where else a member is found: a link where it is a web address, else the plain text. */
export function SocialItem({ value, label, icon, site, transform, style }: Props) {
  if (!value) return null
  const target = transform ? transform(value) : value
  if (isWebPage(target)) {
    return (
      <LinkButton
        asButton
        to={target}
        variant="plain"
        label={label ?? value}
        accessibilityLabel={site && `${site}: ${value}`}
        labelStyle={userLayout.socialItemLbl}
        icon={icon}
        iconSize="tiny"
        iconRight={false}
        iconColor={colors.white}
        style={[userLayout.socialItem, styles.item, style]}
      />
    )
  }
  return (
    <View style={[userLayout.socialItem, styles.item, styles.text, style]}>
      {icon && <Icon name={icon} size={units.size.icon.tiny} color={colors.white} />}
      <Text numberOfLines={1} style={userLayout.socialItemLbl}>
        {value}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  item: { marginRight: 0, gap: units.spacing },
  /** Without the frame of what can be pressed. */
  text: { borderColor: colors.transparent, paddingHorizontal: units.spacing },
})
