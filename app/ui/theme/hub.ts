import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { font } from './typography'
import { units } from './units'

const { spacing, controlsPaddingHoriz, controlsPaddingVert } = units

/** The community hub: a white page of titled sections. */
export const hubStyles = StyleSheet.create({
  container: { minHeight: '100%', padding: 0, backgroundColor: colors.white, flex: 1 },
  header: { flex: 1 },
  section: {
    width: '100%',
    justifyContent: 'flex-start',
    alignItems: 'flex-start',
    borderBottomWidth: 1,
    borderBottomColor: colors.white,
  },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    paddingLeft: controlsPaddingHoriz,
  },
  sectionText: { paddingRight: 3 * spacing, paddingBottom: 2 * spacing, paddingTop: 0 },
  sectionTitle: { paddingTop: 2 * spacing, paddingBottom: spacing },
  sectionTitleText: {
    ...font.headlineH2,
    fontWeight: '700',
    color: colors.neutralBlack,
    textAlign: 'left',
  },
  text: { ...font.bodyM, color: colors.neutral800 },
  sectionContent: { width: '100%' },
  statusBar: {
    width: '100%',
    height: units.size.statusBar + spacing,
    backgroundColor: colors.white,
  },
  statusBarLandscape: {
    width: '100%',
    marginTop: controlsPaddingVert + spacing / 2,
    backgroundColor: colors.white,
  },
})
