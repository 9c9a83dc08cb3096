import { isNil } from 'es-toolkit'
import { Fragment, type ReactNode, type Ref } from 'react'
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { Id, UserAttributes } from '../core/api'
import { ordinalSuffix, shortenLargeNumber } from '../core/texts/numbers'
import { useTranslation } from '../core/texts/translation'
import { canAcceptDonations } from '../core/webLinks'
import { connectUser } from '../state/users/connectUser'
import { Strip } from '../ui/scrolling/Strip'
import { MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { getFullName } from './getFullName'
import { ShareButton } from './ShareButton'
import { SocialItem } from './SocialItem'
import { UserBadge } from './UserBadge'
import { userLayout } from './userLayout'

type Props = {
  user?: Readonly<Partial<UserAttributes>>
  /** "me" for one's own. */
  id: Id | 'me'
  /** For the page of another member: always shows the row with the buttons to share it and to donate. */
  withActions?: boolean
  withSocial?: boolean
  withStats?: boolean
  /** Leaves out the star on the avatar, for places that show elsewhere who is a hero. */
  showHeroStatus?: boolean
  hideBio?: boolean
  /** Hides the row of links if the location would be its only entry. */
  hideLocation?: boolean
  darkText?: boolean
  /** Gets the scroll view of the links, since it lies in an area that can be dragged itself. */
  setScrollRef?: Ref<ScrollView>
  style?: StyleProp<ViewStyle>
  actionStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Who someone is, at the head of their profile. */
export function UserProfile({
  user,
  id,
  withActions = false,
  withSocial = false,
  withStats = false,
  showHeroStatus = false,
  hideBio = false,
  hideLocation = false,
  darkText = false,
  setScrollRef,
  style,
  actionStyle,
  children,
}: Props) {
  if (!user) return null
  const { bio, location, instagram, twitter, website } = user
  const hasLinks =
    withActions ||
    (withSocial && Boolean(instagram || twitter || website)) ||
    Boolean(location && !hideLocation)
  return (
    <View style={[userLayout.info, style]}>
      <UserBadge id={id} user={user} viewMode="profile" showHeroStatus={showHeroStatus} />
      <View style={userLayout.details}>
        <Text
          accessibilityRole="header"
          style={[userLayout.nameText, darkText && userLayout.nameTextDark, styles.name]}
        >
          {getFullName(user)}
        </Text>
        {bio && !hideBio ? (
          <View style={userLayout.bio}>
            <Text numberOfLines={3} style={userLayout.bioText}>
              {bio}
            </Text>
          </View>
        ) : null}
        {hasLinks && <Links id={id} user={user} setScrollRef={setScrollRef} />}
        {withStats && !user.hide_from_leaderboard && <Stats user={user} />}
      </View>
      {children && <View style={[userLayout.action, actionStyle]}>{children}</View>}
    </View>
  )
}

/** Only the gallery uses this one: screens pass the `user` themselves. */
export default connectUser(UserProfile)

type Known = Required<Pick<Props, 'id' | 'user'>>

function Links({ id, user, setScrollRef }: Known & Pick<Props, 'setScrollRef'>) {
  const t = useTranslation()
  const isMe = id === 'me'
  const share = <ShareButton id={id} user={user} />
  return (
    <Strip>
      <ScrollView
        ref={setScrollRef}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.links}
        contentContainerStyle={styles.linksContent}
      >
        {isMe && share}
        {!isMe && canAcceptDonations(user) && (
          <SocialItem
            label={t('common.donate')}
            value={user.donate_url}
            style={userLayout.socialItemDark}
          />
        )}
        <SocialItem icon="location" value={user.location} />
        <SocialItem
          icon="instagram"
          site={t('common.instagram')}
          value={user.instagram}
          transform={getInstagramLink}
        />
        <SocialItem icon="x" site={t('common.twitter')} value={user.twitter} transform={getXLink} />
        <SocialItem icon="globe" label={t('common.website')} value={user.website} />
        {!isMe && share}
      </ScrollView>
    </Strip>
  )
}

// Members type their names there as they like, many with an "@".
const toPath = (name: string) => encodeURIComponent(`${name}`.trim().replace(/^@/, ''))
const getInstagramLink = (name: string) => `https://www.instagram.com/${toPath(name)}`
const getXLink = (name: string) => `https://x.com/${toPath(name)}`

function Stats({ user }: Pick<Known, 'user'>) {
  const t = useTranslation()
  // A position of 0 means that the member has no rank.
  const rank = (place?: number) =>
    isNil(place) ? undefined : place > 0 ? t(ordinalSuffix(place), { count: place }) : '–'
  const views = user.image_views_all_time
  const stats = [
    { title: t('user.total_views'), text: isNil(views) ? undefined : shortenLargeNumber(views) },
    { title: t('user.all_time'), text: rank(user.leaderboard_all_time_position) },
    { title: t('user.days_30'), text: rank(user.leaderboard_last_30_days_position) },
  ].filter(({ text }) => text !== undefined)
  return (
    <View style={[userLayout.stats, styles.stats]}>
      {stats.map(({ title, text }, position) => (
        <Fragment key={title}>
          {position > 0 && <View style={userLayout.statSeparator} />}
          <View accessible accessibilityLabel={`${title}: ${text}`} style={userLayout.stat}>
            <Text style={userLayout.statNum}>{text}</Text>
            <Text
              numberOfLines={2}
              adjustsFontSizeToFit
              minimumFontScale={MINIMUM_FONT_SCALE}
              style={userLayout.statTitle}
            >
              {title}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  name: { textAlign: 'center', paddingHorizontal: units.controlsPaddingHoriz },
  links: { flexGrow: 0, marginTop: units.spacing, marginBottom: units.spacing },
  stats: { marginTop: units.spacing },
  /** Few links stand in the middle, many scroll from edge to edge. */
  linksContent: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: units.spacing,
    paddingHorizontal: units.controlsPaddingHoriz,
  },
})
