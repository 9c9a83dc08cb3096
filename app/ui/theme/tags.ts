import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { borderRadius } from './borders'
import { centered } from './centered'
import { fromWindow } from './fromWindow'
import { font } from './typography'
import { units } from './units'

const { spacing, headerSpacing, controlsPaddingHoriz } = units

const barStyles = StyleSheet.create({ content: { paddingRight: 4 * spacing } })

const styles = StyleSheet.create({
  baseImage: { flex: 1 },
  inner: { ...centered, backgroundColor: colors.black, width: '100%', height: '100%' },
  text: {
    ...font.bodyMBold,
    paddingLeft: spacing,
    paddingRight: spacing,
    color: colors.white,
    textAlign: 'center',
    textShadowColor: 'rgba(0,0,0,0.3)',
    textShadowOffset: { width: 1, height: 1 },
    textShadowRadius: 10,
  },
})

/** The tiles of search terms, plain or with a picture, and the bar that they stand in. */
export const getTags = fromWindow(({ shorter }) => {
  const width = Math.min(160, shorter / 2 - 1.5 * spacing - headerSpacing)
  const height = width * 0.625
  const picture = Math.min(118, shorter / 2 - controlsPaddingHoriz - 2 * spacing)
  const pictureBar = picture + 6 * spacing

  return {
    tagBarStyles: {
      ...barStyles,
      base: { height, maxHeight: height, paddingLeft: controlsPaddingHoriz },
      baseImages: {
        height: pictureBar,
        maxHeight: pictureBar,
        paddingTop: spacing,
        paddingBottom: spacing,
        paddingLeft: controlsPaddingHoriz,
      },
    },
    tagStyles: {
      ...styles,
      text: { ...styles.text, maxWidth: 1.5 * picture },
      base: {
        borderRadius,
        width,
        height,
        marginRight: 0,
        marginLeft: spacing,
        overflow: 'hidden' as const,
      },
      image: {
        borderRadius,
        width: picture,
        height: picture,
        marginBottom: spacing,
        overflow: 'hidden' as const,
        backgroundColor: colors.neutral300,
      },
    },
  }
})
