import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { font } from './typography'
import { units } from './units'

const { spacing } = units

/** A white page of titled sections. */
export const exploreLayout = StyleSheet.create({
  container: { minHeight: '100%', padding: 0, backgroundColor: colors.white, flex: 1 },
  header: { flex: 1 },
  section: {
    width: '100%',
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    borderBottomColor: colors.white,
    borderBottomWidth: 1,
  },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    paddingLeft: units.controlsPaddingHoriz,
  },
  sectionText: { paddingRight: 3 * spacing, paddingBottom: 2 * spacing, paddingTop: 0 },
  sectionTitle: { paddingTop: 2 * spacing, paddingBottom: spacing },
  sectionTitleText: { ...font.headlineH3, color: colors.titleBlack, textAlign: 'left' },
  text: { ...font.bodyS, color: colors.darkerGrey },
  sectionContent: { width: '100%' },
  statusBar: { width: '100%', height: units.size.statusBar, backgroundColor: colors.white },
  statusBarLandscape: {
    width: '100%',
    marginTop: units.controlsPaddingVert + spacing / 2,
    backgroundColor: colors.white,
  },
})
