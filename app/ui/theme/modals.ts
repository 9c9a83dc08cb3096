import { Platform, StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { fromWindow } from './fromWindow'
import { font } from './typography'
import { units } from './units'

const { spacing } = units

const styles = StyleSheet.create({
  wrap: { flex: 1, justifyContent: 'flex-start', width: '100%' },
  bg: {
    flex: 1,
    backgroundColor: Platform.OS === 'android' ? 'rgba(0,0,0,0.75)' : colors.transparent,
    alignItems: 'center',
    height: '100%',
    zIndex: 2,
  },
  backdropContent: { ...StyleSheet.absoluteFill, backgroundColor: 'black', opacity: 0.9 },
  glass: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.7)' },
  box: {
    backgroundColor: colors.white,
    paddingTop: units.modalPadding,
    paddingLeft: units.modalPaddingHorizontal,
    paddingRight: units.modalPaddingHorizontal,
    paddingBottom: 0,
    borderRadius: units.borderRadiusXLarge,
    shadowOpacity: 0.1,
    shadowOffset: { width: 0, height: -0.5 },
    shadowRadius: 0,
    elevation: 1,
  },
  main: { justifyContent: 'space-between', maxHeight: '100%', width: '95%', zIndex: 10 },
  mainExpanding: { justifyContent: 'space-between' },
  mainFull: { marginTop: units.size.statusBar, justifyContent: 'flex-end' },
  heading: { justifyContent: 'flex-start', alignItems: 'flex-start', width: '100%' },
  titleWrap: { minHeight: 24, marginBottom: spacing },
  title: { ...font.headlineH4, color: colors.titleBlack2, textAlign: 'left' },
  subtitleWrap: { paddingTop: units.controlsPaddingVert },
  subtitle: { ...font.bodyM, color: colors.textMain },
  actionButton: {
    color: colors.white,
    alignItems: 'center',
    maxWidth: 210,
    marginVertical: spacing,
  },
  actionButtonFullWidth: { maxWidth: '100%' },
  button: { alignSelf: 'flex-start', position: 'absolute', top: 0, right: 0 },
  form: { width: '100%', marginBottom: spacing },
  content: { flex: 1 },
  contentWrap: { alignItems: 'center' },
  list: {
    paddingLeft: 0,
    paddingRight: 0,
    paddingBottom: 0,
    marginHorizontal: -spacing,
    marginBottom: 0,
    height: '100%',
  },
  headerLeft: {
    padding: 0,
    margin: 0,
    position: 'absolute',
    top: units.modalPadding,
    left: units.modalPaddingHorizontal,
    height: 60,
  },
  headerRight: { padding: 0, margin: 0, height: 30 },
  headerActionStyle: {
    ...centered,
    backgroundColor: colors.btnBgLight,
    width: 43,
    height: 43,
    borderRadius: 22,
    margin: 0,
    right: 0,
  },
})

export const getModals = fromWindow(({ shorter }) => ({
  modalStyles: { ...styles, mainHeight: { minHeight: shorter, height: shorter } },
}))
