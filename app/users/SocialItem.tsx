import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { colors } from '../core/colors'
import { isWebPage } from '../platform/webPage'
import { LinkButton } from '../ui/buttons/LinkButton'
import { Icon, type IconName } from '../ui/Icon'
import { units } from '../ui/theme/units'
import { userLayout } from './userLayout'

type Props = {
  /** What the member has entered. It can be any text. */
  value?: string | null
  /** Shown instead of `value`. */
  label?: string
  icon?: IconName
  /** The site that the icon stands for. Screen readers need it, since many people have the same name on each site. */
  site?: string
  /** Turns `value` into a web address. */
  transform?: (value: string) => string
  style?: StyleProp<ViewStyle>
}

/** Where else a member can be found: a link if it is a web address, otherwise plain text. */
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
  /** Plain text has no border, because it can't be pressed. */
  text: { borderColor: colors.transparent, paddingHorizontal: units.spacing },
})
