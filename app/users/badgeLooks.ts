import { PixelRatio, StyleSheet, type TextStyle } from 'react-native'
import { colors } from '../core/colors'
import { bold, font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

export type Look = {
  /** The diameter of the avatar, and the size of the icon that replaces a missing picture. */
  avatar: { size: number; icon: number; color?: string }
  name?: TextStyle
  /** The badge shows only the name. */
  hidesAvatar?: boolean
  /** A press opens the person's page. */
  isPressable?: boolean
}

const { avatar } = units.size
const onPicture: TextStyle = {
  color: colors.white,
  textShadowColor: colors.hardlyVisible,
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 4,
}

/** These styles are created once, because inline styles for each name would slow browsers down. */
const names = StyleSheet.create({
  card: {
    ...font.headlineH4,
    // Where a card has little room, the name reaches into the padding around it. Phones would cut it there.
    minHeight: font.headlineH4.lineHeight * PixelRatio.getFontScale(),
    color: colors.black,
    textAlign: 'center',
  },
  comment: { ...font.bodyM, ...bold, color: colors.neutralBlack },
  feed: { ...font.bodyM, color: colors.neutralBlack },
  grid: { ...font.bodyM, color: colors.black },
  gridLight: { ...font.bodyM, ...onPicture },
  header: { ...font.headlineH4, color: colors.white, textAlign: 'center', flexGrow: 1 },
  media: { ...font.bodyL, color: colors.white },
})

const looks = {
  card: { avatar: { size: avatar.xlarge, icon: 40 }, name: names.card, isPressable: true },
  comment: { avatar: { size: avatar.small, icon: 20 }, name: names.comment, isPressable: true },
  feed: { avatar: { size: avatar.feed, icon: 28 }, name: names.feed, isPressable: true },
  reaction: { avatar: { size: avatar.reactions, icon: 28 }, name: names.feed, isPressable: true },
  grid: { avatar: { size: avatar.medium, icon: 24 }, name: names.grid, isPressable: true },
  gridLight: {
    avatar: { size: avatar.medium, icon: 24 },
    name: names.gridLight,
    hidesAvatar: true,
    isPressable: true,
  },
  header: {
    avatar: { size: avatar.large, icon: 32 },
    name: names.header,
    hidesAvatar: true,
    isPressable: true,
  },
  media: {
    avatar: { size: 65, icon: 36, color: colors.darkGrey },
    name: names.media,
    isPressable: true,
  },
  settings: { avatar: { size: avatar.xlarge, icon: 40 }, isPressable: true },
  profile: { avatar: { size: avatar.profile, icon: 40 } },
  download: { avatar: { size: avatar.xxlarge, icon: 53 } },
  meetup: { avatar: { size: avatar.large, icon: 30 } },
  nav: { avatar: { size: 29, icon: 14 } },
} satisfies Record<string, Look>

export type ViewMode = keyof typeof looks

/** How a person is shown in each kind of place. */
export const badgeLooks: Readonly<Record<ViewMode, Look>> = looks
