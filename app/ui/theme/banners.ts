import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { rigid } from './rigid'
import { font } from './typography'
import { units } from './units'

const { spacing } = units

/** The close icon, and the banner's own icon. */
export const bannerIconSize = units.size.icon.tiny
export const bannerIconSizeLarge = units.size.icon.large
export const bannerIconColor = colors.white

export const bannerStyles = StyleSheet.create({
  wrapper: {
    position: 'absolute',
    top: units.size.statusBar + 2 * units.headerSpacing,
    zIndex: 1,
    width: '100%',
    paddingLeft: 2 * spacing,
    paddingRight: 2 * spacing,
  },
  wrapperInline: { width: '100%' },
  base: {
    ...centered,
    backgroundColor: colors.darkGrey,
    padding: spacing,
    flexDirection: 'row',
    minHeight: 82,
    ...rigid,
    marginBottom: spacing,
    borderRadius: units.borderRadiusMedium,
  },
  iconWrap: { ...centered, marginRight: spacing, width: 60, height: 60 },
  icon: { marginHorizontal: spacing },
  isError: { backgroundColor: colors.error },
  isSuccess: { backgroundColor: colors.alert },
  textWrap: { flex: 1 },
  textWrapNoImage: { marginLeft: 2 * spacing },
  text: { ...font.bodyLBold, paddingRight: spacing, color: colors.white },
  closeWrap: { ...centered, width: 41, height: 41 },
  image: {
    borderRadius: units.borderRadius,
    backgroundColor: colors.darkGrey,
    marginRight: spacing,
    width: 60,
    height: 60,
  },
})
