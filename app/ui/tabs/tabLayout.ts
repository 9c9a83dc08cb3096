import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from '../theme/centered'
import { rigid } from '../theme/rigid'
import { font } from '../theme/typography'
import { units } from '../theme/units'

const { spacing } = units
const height = 50

const tab = {
  ...centered,
  ...rigid,
  margin: 0,
  height,
  alignSelf: 'stretch',
  flexDirection: 'row',
  paddingHorizontal: spacing,
  backgroundColor: 'transparent',
} as const

/** Tabs of icons are underlined when active, tabs of text stand on a dark pill. */
export const tabLayout = StyleSheet.create({
  tabBar: {
    ...rigid,
    height,
    maxHeight: height,
    backgroundColor: colors.white,
    borderWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
  tabItem: { ...centered, flex: 1, padding: 0, margin: 0, height },
  /** Hides the bar's own moving mark. */
  tabIndicator: { backgroundColor: 'transparent' },
  tabsOuterWrap: {
    marginHorizontal: units.controlsPaddingHoriz,
    marginVertical: units.controlsPaddingVert - units.controlSpacing,
  },

  iconTabWrapper: { ...tab, borderBottomWidth: 1, borderBottomColor: colors.neutral300 },
  iconTab: { flexDirection: 'row', alignItems: 'center', height },
  iconActiveTab: { borderBottomWidth: 2, borderBottomColor: colors.neutralBlack },
  iconTabLabelTotal: { ...font.labelDefault, color: colors.neutralShadow, marginLeft: spacing },

  /** Where there is little room, the total goes below the title. */
  tabWrapper: { ...tab, flexWrap: 'wrap', alignContent: 'center' },
  activeTabWrapper: {
    backgroundColor: colors.neutralShadow,
    borderRadius: units.borderRadiusMax,
  },
  tabLabel: { ...font.labelDefault, color: colors.neutralBlack, flexShrink: 1 },
  activeTabLabel: { color: colors.neutralWhite },
  tabLabelTotal: { ...font.bodyS, color: colors.neutral700, marginLeft: spacing / 2 },

  tabView: { flex: 1, width: '100%', marginTop: 0 },
  /** One page of the pager. */
  sheet: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'stretch',
    backgroundColor: colors.white,
  },
})
