import { StyleSheet } from 'react-native'
import { colors } from '../../core/colors'
import { centered } from './centered'
import { rigid } from './rigid'
import { font } from './typography'
import { units } from './units'

const { spacing, controlSpacing } = units
const { large: avatar } = units.size.avatar
const videoMark = units.size.icon.small + spacing

export const blogStyles = StyleSheet.create({
  caption: { ...font.bodyS, color: colors.darkGrey, textAlign: 'center' },
  videoIcon: {
    ...centered,
    backgroundColor: 'rgba(0,0,0,0.3)',
    padding: spacing / 2,
    width: videoMark,
    height: videoMark,
    borderRadius: 3,
    position: 'absolute',
    top: spacing,
    left: spacing,
  },
  footerPadding: { marginBottom: 2 * controlSpacing },
  authorWrap: { flex: 1, flexDirection: 'row' },
  authorInfoWrap: { flex: 1, flexDirection: 'column' },
  authorName: { ...font.bodyMBold, color: colors.titleBlack2 },
  authorBio: { ...font.bodyS, color: colors.darkGrey },
  authorAvatarWrap: {
    marginRight: controlSpacing,
    backgroundColor: colors.titleBlack,
    alignSelf: 'center',
    ...rigid,
    borderRadius: avatar,
    overflow: 'hidden',
  },
  authorAvatar: { width: avatar, height: avatar },
  publishDate: { ...font.bodySLight, marginTop: spacing, color: colors.darkGrey },
  userWrap: { flex: 1, flexDirection: 'row' },
  user: { flex: 1 },
  markdownImgWrap: { marginBottom: spacing },
  markdownLinkButtonWrap: { paddingTop: 2 * spacing },
})
