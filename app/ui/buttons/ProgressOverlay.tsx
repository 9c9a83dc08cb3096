import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { centered } from '../theme/centered'

const shades = { lighten: 'rgba(200,200,200,0.5)', darken: 'rgba(70,70,70,0.125)' }

type Props = { visible?: boolean; shading?: keyof typeof shades; color?: string }

/** Covers a busy element with a spinner. */
export const ProgressOverlay = ({
  visible = false,
  shading = 'lighten',
  color = colors.darkerGrey,
}: Props) => {
  const t = useTranslation()
  if (!visible) return null
  return (
    <View style={[styles.overlay, { backgroundColor: shades[shading] }]}>
      <ActivityIndicator accessibilityLabel={t('common.loading')} size="small" color={color} />
    </View>
  )
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, ...centered, zIndex: 100 },
})
