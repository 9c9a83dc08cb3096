/*
 * Draws a ranking for one span of time: the podium and, if the member is not on it, the places
 * around theirs below a gap. The span is kept in the state for each member and panel. Choosing
 * another dispatches `changeStatsSpan`, and the connected component reads the choice and picks the
 * figures that belong to it. Both groups of places go through `draw`, which turns a place into a
 * `LeaderboardItem`.
 */
import { StyleSheet, Text, View } from 'react-native'
import { changeStatsSpan, navigate } from '../../core/actions'
import type { Leaderboard as Figures, Id, LeaderboardPlace, Span } from '../../core/api'
import { colors } from '../../core/colors'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { connect } from '../../state/connect'
import { getSpanChoice, getUserStatsById, type SpanChoice } from '../../state/stats/userStats'
import { Button } from '../../ui/buttons/Button'
import { Picture } from '../../ui/Picture'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getFullName } from '../../users/getFullName'
import { Panel } from './Panel'
import { SpanChooser } from './SpanChooser'

type Props = {
  id: Id
  choice: SpanChoice
  /** The figures of the chosen span. */
  figures?: Figures['attributes']
  /**
   * The panel name is passed along because the choice is looked up by member and panel.
   */
  onChange: (id: Id, panel: 'leaderboard', span: Span) => void
  onNavigate: (route: 'User', params: { id: Id }) => void
}

/** The members whose work is seen most, and the places next to that of the member `id`. */
export function Leaderboard({ id, choice, figures, onChange, onNavigate }: Props) {
  const t = useTranslation()
  // Figures can be missing for the chosen span, or come without a podium. The whole panel is left
  // out then, including the chooser.
  if (!figures?.podium) return null
  // `user_in_podium` decides two things: whether a podium place may be highlighted, and whether
  // the surrounding places are drawn at all.
  const { podium, context, user_in_podium } = figures

  // Takes the id first and returns the press handler, so `open(place.user.id)` navigates only when
  // the row is pressed.
  const open = (user: Id) => () => onNavigate('User', { id: user })
  // Expects a place with a user, so both lists are filtered with `hasMember` first. The key joins
  // position and id, which keeps members who share a position apart. An empty name falls back to a
  // translated default, and missing views count as 0.
  const draw = ({ position, user }: LeaderboardPlace, isActive: boolean, onPress?: () => void) => (
    <LeaderboardItem
      key={`${position}/${user.id}`}
      avatar={user.avatar?.medium}
      full_name={getFullName(user) || t('common.user_name_default')}
      views={user.views ?? 0}
      position={position}
      span={choice.span}
      isActive={isActive}
      onPress={onPress}
    />
  )
  return (
    <Panel isPlain title="Leaderboard">
      <SpanChooser choice={choice} onChange={(span) => onChange(id, 'leaderboard', span)} />
      <View>
        <View style={styles.heads}>
          <Text style={styles.head}>{t('stats.leaderboard.user')}</Text>
          <Text style={styles.head}>{t('stats.leaderboard.place')}</Text>
        </View>
        {podium
          .filter(hasMember)
          .map((place) => draw(place, user_in_podium && place.user.id === id, open(place.user.id)))}
        {!user_in_podium && context && (
          <>
            <Text aria-hidden style={styles.gap}>
              ...
            </Text>
            {context.filter(hasMember).map((place) => {
              // A press on the member's own place would open the profile that is already open.
              const isOwn = place.user.id === id
              // Without a handler the row becomes a plain view, so it is not offered as a button.
              return draw(place, isOwn, isOwn ? undefined : open(place.user.id))
            })}
          </>
        )}
      </View>
    </Panel>
  )
}

/** A place has no user if the member has left since. */
const hasMember = (place: LeaderboardPlace | null) => Boolean(place?.user)

type ItemProps = {
  avatar?: string | null
  full_name: string
  views: number
  position: number
  /**
   * Only picks the wording below the name: one text for `all_time`, another for the other spans.
   */
  span: Span
  /** It is the place of the member whose profile this is. */
  isActive: boolean
  /**
   * Leaving it out makes the row a plain view instead of a button.
   */
  onPress?: () => void
}

function LeaderboardItem({
  avatar,
  full_name,
  views,
  position,
  span,
  isActive,
  onPress,
}: ItemProps) {
  const t = useTranslation()
  // Shortened before it goes into the translated text, which receives the finished count.
  const count = shortenLargeNumber(views)
  // Built once, so that the pressable and the plain form of a row look alike.
  const content = (
    <>
      <View style={styles.avatar}>{avatar && <Picture uri={avatar} isMinor />}</View>
      <View style={styles.person}>
        <Text numberOfLines={1} style={styles.name}>
          {full_name}
        </Text>
        <Text style={styles.views}>
          {t(span === 'all_time' ? 'stats.leaderboard.views' : 'stats.leaderboard.monthly', {
            count,
          })}
        </Text>
      </View>
      <Text style={[styles.position, isActive && styles.activePosition]}>{position}</Text>
    </>
  )
  // The order matters: `active` has to follow `place` to override its border colours and the
  // bottom width.
  const style = [styles.place, isActive && styles.active]
  return onPress ? (
    <Button style={style} onPress={onPress}>
      {content}
    </Button>
  ) : (
    <View style={style}>{content}</View>
  )
}

const { spacing, controlSpacing } = units

/**
 * An ordinary row has a transparent frame of 2 with a visible bottom line of 1; the active one
 * colours the frame and widens the bottom to 2. The avatar is 45 wide, so a radius of 23, just
 * over half of that, makes it a circle.
 */
const styles = StyleSheet.create({
  heads: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 2 * spacing,
    paddingBottom: spacing,
  },
  head: { ...font.bodyS, color: colors.textTertiary },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * spacing,
    paddingVertical: 1.5 * spacing,
    paddingHorizontal: 2 * spacing,
    // As wide as the frame of the active one, so that all stand in line.
    borderWidth: 2,
    borderColor: colors.transparent,
    borderBottomWidth: 1,
    borderBottomColor: colors.borderLight2,
  },
  active: {
    borderBottomWidth: 2,
    borderColor: colors.activeHighlight3,
    borderBottomColor: colors.activeHighlight3,
    borderRadius: units.borderRadiusMedium,
  },
  avatar: { width: 45, height: 45, borderRadius: 23, overflow: 'hidden', backgroundColor: '#bbb' },
  person: { flex: 1 },
  name: { ...font.bodyLBold, color: colors.titleBlack },
  views: { ...font.bodyS, color: colors.textTertiary },
  position: { ...font.bodyLBold, color: colors.titleBlack },
  activePosition: { color: colors.activeHighlight3 },
  gap: {
    ...font.bodyL,
    fontSize: 40,
    lineHeight: 40,
    marginVertical: controlSpacing,
    color: colors.textTertiary,
    textAlign: 'center',
  },
})

/**
 * The page passes just `id`; the other props are filled in here from the state and the two
 * actions.
 */
export default connect(
  (state, { id }: { id: Id }) => {
    // The choice is read first because its span is the key to the figures. If the member's
    // statistics, their leaderboard or that span is missing, `figures` is undefined and the
    // component draws nothing.
    const choice = getSpanChoice(state, id, 'leaderboard')
    return { choice, figures: getUserStatsById(state, id)?.leaderboard?.[choice.span] }
  },
  { onChange: changeStatsSpan, onNavigate: navigate },
)(Leaderboard)
