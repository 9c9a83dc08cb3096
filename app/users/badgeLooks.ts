import type { TextStyle } from 'react-native'
import { colors } from '../ui/theme/colors'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

export type Look = {
  /** The diameter of the avatar, and the size of the sign that stands in for a missing picture. */
  avatar?: { size: number; icon: number; color?: string }
  name?: TextStyle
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

const looks = {
  card: {
    avatar: { size: avatar.xlarge, icon: 40 },
    name: { ...font.headlineH4, color: colors.black, textAlign: 'center' },
    isPressable: true,
  },
  comment: {
    avatar: { size: avatar.small, icon: 20 },
    name: { ...font.bodyM, fontWeight: '700', color: colors.neutralBlack },
    isPressable: true,
  },
  feed: {
    avatar: { size: avatar.feed, icon: 28 },
    name: { ...font.bodyM, color: colors.neutralBlack },
    isPressable: true,
  },
  reaction: {
    avatar: { size: avatar.reactions, icon: 28 },
    name: { ...font.bodyM, color: colors.neutralBlack },
    isPressable: true,
  },
  grid: {
    avatar: { size: avatar.medium, icon: 24 },
    name: { ...font.bodyM, color: colors.black },
    isPressable: true,
  },
  gridLight: { name: { ...font.bodyM, ...onPicture }, isPressable: true },
  header: {
    name: { ...font.headlineH4, color: colors.white, textAlign: 'center', flexGrow: 1 },
  },
  media: {
    avatar: { size: 65, icon: 36, color: colors.darkGrey },
    name: { ...font.bodyL, color: colors.white },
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
