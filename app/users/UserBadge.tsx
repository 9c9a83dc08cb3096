import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { Id, UserAttributes } from '../core/api'
import { colors } from '../core/colors'
import { shortenLargeNumber } from '../core/texts/numbers'
import { type Translate, useTranslation } from '../core/texts/translation'
import { connectUser } from '../state/users/connectUser'
import { Button } from '../ui/buttons/Button'
import { IconButton } from '../ui/buttons/IconButton'
import { Icon } from '../ui/Icon'
import { font, MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { RadiusValues, units } from '../ui/theme/units'
import { badgeLooks, type ViewMode } from './badgeLooks'
import FollowToggler, {
  type FollowChange,
  FollowToggler as PlainFollowToggler,
} from './FollowToggler'
import { getFullName } from './getFullName'
import { UserAvatar } from './UserAvatar'
import { UserHeroBadge } from './UserHeroBadge'

export type UserBadgeProps = {
  user?: Readonly<Partial<UserAttributes>>
  id?: Id
  /** The kind of place that it is drawn in. */
  viewMode?: ViewMode
  /** Marks the picture as chosen. */
  outline?: boolean
  subtitle?: string
  showEdited?: boolean
  showFollowButton?: boolean
  /** Adds a button that follows the person, or that calls `onAction` for one's own entries. */
  showFollowingStatus?: boolean
  onFollowChange?: (change: FollowChange) => void
  /** Leaves out the star on the avatar, for places that show elsewhere who is a hero. */
  showHeroStatus?: boolean
  isMe?: boolean
  onAction?: () => void
  /** Without `navigate` the badge can't be pressed. Without `follow` a card has no follow button. */
  navigate?: (id: Id) => void
  follow?: (id: Id) => void
  currentUserId?: Id | null
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A person: the picture, the name, and what else the place wants to tell or offer. */
export function UserBadge(props: UserBadgeProps) {
  const { user, id = '', viewMode = 'grid', navigate, style, children } = props
  const { name, isPressable } = badgeLooks[viewMode]
  const t = useTranslation()
  const fullName = getFullName(user) || t('common.user_name_default')

  const open = user && navigate && isPressable ? () => navigate(id) : undefined
  // In a feed, the texts contain other buttons, so the avatar and the name each open the person by themselves.
  const isFeed = viewMode === 'feed'
  const openPart = isFeed ? open : undefined
  const avatar = <Avatar {...props} />

  return (
    <View style={[styles.row, viewMode === 'card' && styles.column, style]}>
      <Opener
        label={name ? undefined : fullName}
        style={[styles.person, viewMode === 'card' ? styles.column : name && styles.wide]}
        onPress={isFeed ? undefined : open}
      >
        {openPart ? (
          <Opener isHidden onPress={openPart}>
            {avatar}
          </Opener>
        ) : (
          avatar
        )}
        {(name || !user) && <Words {...props} fullName={fullName} open={openPart} />}
      </Opener>
      {user && <End {...props} />}
      {children}
    </View>
  )
}

export default connectUser(UserBadge)

type OpenerProps = {
  /** What screen readers call it, if its content has no text that does. */
  label?: string
  /** Hides it from screen readers and keyboards, because another one opens the same page. */
  isHidden?: boolean
  /** Without `onPress`, this is a plain view. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const Opener = ({ label, isHidden = false, onPress, style, children }: OpenerProps) =>
  onPress ? (
    <Button
      accessibilityLabel={label}
      aria-hidden={isHidden}
      focusable={!isHidden}
      style={[style, styles.pressable]}
      onPress={onPress}
    >
      {children}
    </Button>
  ) : (
    <View style={style}>{children}</View>
  )

const marksStaff: ReadonlySet<ViewMode> = new Set(['comment', 'feed', 'reaction'])
const marksHeroes: ReadonlySet<ViewMode> = new Set(['feed', 'reaction', 'profile'])

// Grids draw hundreds of badges, so these components create a view only around more than one element.

function Avatar({ user, viewMode = 'grid', outline, showHeroStatus }: UserBadgeProps) {
  if (badgeLooks[viewMode].hidesAvatar) return null
  const picture = (
    <UserAvatar avatar={user?.avatar} viewMode={viewMode} style={outline && styles.outline} />
  )
  if (viewMode === 'card') return <View style={styles.cardAvatar}>{picture}</View>
  if (!user?.hero || showHeroStatus || !marksHeroes.has(viewMode)) return picture
  return (
    <View>
      {picture}
      <UserHeroBadge
        badges={user.badges}
        isActiveHero={user.active_hero}
        size={viewMode === 'profile' ? 'large' : 'small'}
        showTooltip={viewMode === 'profile'}
      />
    </View>
  )
}

type WordsProps = UserBadgeProps & { fullName: string; open?: () => void }

function Words({ fullName, open, ...props }: WordsProps) {
  const { user, viewMode = 'grid' } = props
  const name = (
    <Text
      numberOfLines={1}
      allowFontScaling={viewMode !== 'header'}
      style={[styles.name, badgeLooks[viewMode].name]}
    >
      {fullName}
    </Text>
  )
  if (viewMode === 'grid' || viewMode === 'gridLight') return name
  return (
    <View
      style={[
        styles.body,
        viewMode === 'card' && styles.cardBody,
        viewMode === 'comment' && styles.line,
      ]}
    >
      <Opener style={styles.nameRow} onPress={open}>
        {name}
        {user?.staff && marksStaff.has(viewMode) && (
          <Icon name="ombrixSquareLogo" size={units.size.icon.tiny} />
        )}
      </Opener>
      {user && <SecondLine {...props} open={open} />}
    </View>
  )
}

/** What stands below the name, or after it. */
function SecondLine({ user = {}, viewMode, open, ...props }: Omit<WordsProps, 'fullName'>) {
  const t = useTranslation()
  const { subtitle, showFollowingStatus, showEdited, isMe, id = '', onFollowChange } = props
  switch (viewMode) {
    case 'media':
      return (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={MINIMUM_FONT_SCALE}
          style={styles.counts}
        >
          {getCounts(user, t)}
        </Text>
      )
    case 'reaction': {
      const views = shortenLargeNumber(user.image_views_all_time ?? 0)
      return <Text style={styles.secondary}>{t('stats.leaderboard.views', { count: views })}</Text>
    }
    case 'comment':
      return subtitle && <Text style={styles.comment}>{subtitle}</Text>
    case 'feed':
      return (
        subtitle && (
          <View style={styles.subtitle}>
            <Text
              accessibilityRole="text"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={MINIMUM_FONT_SCALE}
              style={styles.secondary}
              onPress={open}
            >
              {subtitle}
            </Text>
            {showFollowingStatus && !isMe && (
              <>
                <Text style={styles.secondary}>•</Text>
                <FollowToggler id={id} variant="inline-text" onFollowChange={onFollowChange} />
              </>
            )}
            {showEdited && (
              <>
                <Text style={styles.secondary}>•</Text>
                <Text
                  accessibilityRole="text"
                  style={[styles.secondary, styles.edited]}
                  onPress={open}
                >
                  {t('posts.edited')}
                </Text>
              </>
            )}
          </View>
        )
      )
    default:
      return null
  }
}

/** "1.5k followers  ·  1 upload", as far as the figures are known. */
function getCounts({ followers_count, media_count }: Partial<UserAttributes>, t: Translate) {
  const count = (value: number) => ({ count: shortenLargeNumber(value) })
  const parts = [
    followers_count != null &&
      t(
        followers_count === 1 ? 'common.follower_one' : 'common.follower_other',
        count(followers_count),
      ),
    media_count != null &&
      t(media_count === 1 ? 'common.upload_one' : 'common.upload_other', count(media_count)),
  ]
  return parts.filter(Boolean).join('  ·  ')
}

/** The button beside the person. */
function End({ viewMode = 'grid', id = '', showFollowingStatus, isMe, ...props }: UserBadgeProps) {
  const { user, follow, currentUserId, showFollowButton = true, onFollowChange } = props
  // The badge knows the person: connecting the button too would cost grids frames.
  const person = { id, user, follow, currentUserId }
  if (viewMode === 'card') {
    return (
      !isMe &&
      showFollowButton && (
        <PlainFollowToggler {...person} size="default" variant="default" variantActive="outline" />
      )
    )
  }
  if (!showFollowingStatus) return null
  switch (viewMode) {
    case 'grid':
      return !isMe && <PlainFollowToggler {...person} />
    case 'gridLight':
      return !isMe && <PlainFollowToggler {...person} variant="glass" variantActive="glass" />
    case 'feed':
      return isMe && <ActionButton {...props} />
    case 'reaction':
      if (isMe) return <ActionButton {...props} />
      return (
        <FollowToggler
          id={id}
          iconOnly
          variant="outline"
          variantActive="outline"
          iconColor={colors.neutral700}
          iconColorActive={colors.neutral600}
          onFollowChange={onFollowChange}
        />
      )
    default:
      return null
  }
}

/** Opens the menu of one's own entry. */
function ActionButton({ onAction }: Pick<UserBadgeProps, 'onAction'>) {
  const t = useTranslation()
  if (!onAction) return null
  return (
    <IconButton
      name="dotMenu"
      label={t('media.actions.title')}
      size="large"
      color={colors.neutralShadow}
      onPress={onAction}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: units.spacing,
  },
  /** A long name is cut at its end, not on both sides. */
  column: { flexDirection: 'column', maxWidth: '100%' },
  person: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * units.spacing,
  },
  /** Not for an avatar alone: on phones, a box takes all the room that there is as soon as something in it grows. */
  wide: { flexGrow: 1 },
  pressable: { justifyContent: 'flex-start', overflow: 'visible' },
  cardAvatar: {
    marginTop: -50,
    borderWidth: 3,
    borderColor: colors.white,
    borderRadius: RadiusValues.CIRCLE,
  },
  outline: { width: 31, height: 31, borderWidth: 2, borderColor: colors.black },
  body: { flexShrink: 1, flexGrow: 1, gap: units.spacing / 2 },
  cardBody: {
    flexGrow: 0,
    maxWidth: '100%',
    paddingTop: units.spacing,
    paddingBottom: 2 * units.spacing,
  },
  nameRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: units.spacing },
  name: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  secondary: { ...font.bodyS, color: colors.neutral800 },
  edited: { color: colors.jellyfish },
  comment: { ...font.bodyS, flexShrink: 0, color: colors.neutral700 },
  counts: { ...font.bodyS, color: colors.secondaryInfo },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: units.spacing / 2 },
})
