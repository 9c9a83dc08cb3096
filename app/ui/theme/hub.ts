import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { exploreLayout } from './explore'
import { bold, font } from './typography'
import { units } from './units'

/** The community hub: like Explore, with larger texts. */
export const hubStyles = StyleSheet.create({
  ...exploreLayout,
  sectionTitleText: {
    ...font.headlineH2,
    ...bold,
    color: colors.neutralBlack,
    textAlign: 'left',
  },
  text: { ...font.bodyM, color: colors.neutral800 },
  statusBar: {
    width: '100%',
    height: units.size.statusBar + units.spacing,
    backgroundColor: colors.white,
  },
})
