import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { Icon } from './Icon'
import { centered } from './theme/centered'
import { fontFamilies } from './theme/typography'
import { units } from './theme/units'

type Props = { size?: keyof typeof units.size.logo; color?: string; opacity?: number }

/** The mark and the name of the product. `color` is that of the name. */
export function Logo({ size = 'large', color = colors.blacker, opacity = 1 }: Props) {
  const { height } = units.size.logo[size]
  return (
    <View accessible role="img" accessibilityLabel="Ombrix" style={[styles.logo, { opacity }]}>
      <View style={[styles.mark, { width: height, height, borderRadius: height / 4 }]}>
        <Icon name="ombrix" size={height} color={colors.white} />
      </View>
      <Text
        aria-hidden
        allowFontScaling={false}
        style={[
          styles.name,
          { color, fontSize: height * 0.63, lineHeight: height, marginLeft: height * 0.28 },
        ]}
      >
        Ombrix
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  logo: { flexDirection: 'row', alignItems: 'center' },
  mark: { ...centered, backgroundColor: colors.primary },
  name: { fontFamily: fontFamilies.headline, fontWeight: '500' },
})
