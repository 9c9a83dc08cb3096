import { StyleSheet, Text, View } from 'react-native'
import { useStore } from 'react-redux'
import { navigate } from '../../core/actions'
import {
  CommunityEventCategory,
  CommunityEventLocation,
  trackCommunityClick,
} from '../../core/analytics/community'
import { trackEvent } from '../../core/analytics/track'
import type { Id, Notification as Item } from '../../core/api'
import { colors } from '../../core/colors'
import type { Params, RouteName } from '../../core/navigation/routes'
import { useTranslation } from '../../core/texts/translation'
import { isReactionType, reactionVariants } from '../../media/reactions/variants'
import type { AppState } from '../../state'
import { Button } from '../../ui/buttons/Button'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { Picture } from '../../ui/Picture'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'
import FollowToggler from '../../users/FollowToggler'
import { useAge } from '../useAge'
import { getActors, getCommunityText, isCommunityKind, kindIcons } from './kinds'
import { Message } from './Message'

/** One notification: who or what it is about, its text and its buttons. */
export function Notification({ item }: { item: Item }) {
  const t = useTranslation()
  const { dispatch, getState } = useStore<AppState>()
  const { kind, seen, created_at, medium } = item.attributes
  const { post_id, comment_id, parent_comment_id, collection_uid } = item.meta ?? {}
  const [actor] = getActors(item)
  const age = useAge('common.date_distance_in_words', created_at)

  const report = (link: string, label?: string) =>
    trackEvent({
      name: `notification_${link}_press`,
      category: 'notification',
      action: link,
      label,
    })
  const open = (route: RouteName, params: Params, link: string, label?: string) => () => {
    dispatch(navigate(route, params))
    report(link, label)
  }

  function handlePost(id: Id) {
    dispatch(
      navigate('PostDetail', {
        id,
        // Replies stand under the comment that they answer.
        commentId: parent_comment_id ?? comment_id,
        ...(medium && { mediumId: medium.id }),
      }),
    )
    const label = { post_id: id, community_id: getState().settings.myCommunityId ?? '' }
    const { NOTIFICATION_CTA } = CommunityEventCategory
    trackCommunityClick(NOTIFICATION_CTA, label, CommunityEventLocation.NOTIFICATION)
  }
  const reportFollow = (id: Id | null) =>
    trackEvent({
      name: 'notification_user_follow',
      category: 'notification',
      action: 'follow',
      label: id ?? '',
    })

  const isCommunity = isCommunityKind(kind)
  const openPost = isCommunity && post_id ? () => handlePost(post_id) : undefined
  const openMedium = medium?.id
    ? open('Media', { id: medium.id }, 'media_link', medium.id)
    : undefined
  const openTarget = isCommunity ? openPost : openMedium
  const openActor = actor?.id ? open('User', { id: actor.id }, 'user_link', actor.id) : undefined

  return (
    <View style={[styles.row, !seen && styles.unseen]}>
      <Face item={item} onPress={openActor} />
      <View style={styles.words}>
        {isCommunity ? (
          <Button disabled={!openPost} onPress={openPost} style={styles.message}>
            <Text numberOfLines={3} style={styles.text}>
              {getCommunityText(t, kind, item)}
            </Text>
          </Button>
        ) : (
          <Message item={item} onLinkPress={(address) => report('url_link', address)} />
        )}
        {kind === 'featured_collection' && collection_uid && (
          <TextButton
            size="small"
            variant="secondary"
            icon="media"
            label={t('notifications.view_collection')}
            style={styles.button}
            onPress={open('Collection', { id: collection_uid }, 'collection_link', collection_uid)}
          />
        )}
        {created_at && <Text style={styles.age}>{age}</Text>}
        {kind === 'stats' && (
          <TextButton
            size="small"
            icon="trending"
            label={t('notifications.view_stats')}
            style={styles.button}
            onPress={open('Me', { tab: 'stats' }, 'stats_link')}
          />
        )}
      </View>
      {kind === 'follow' && actor?.id && (
        <FollowToggler
          variant="default"
          id={actor.id}
          onFollowChange={() => reportFollow(actor.id)}
        />
      )}
      {medium?.id && (
        <Button
          accessibilityLabel={t('common.view')}
          // In community news, the text leads to the same place: screen readers and keyboards skip the picture.
          aria-hidden={isCommunity}
          focusable={!isCommunity}
          disabled={!openTarget}
          onPress={openTarget}
          style={styles.picture}
        >
          <Picture uri={medium.src} isMinor />
        </Button>
      )}
    </View>
  )
}

type FaceProps = { item: Item; onPress?: () => void }

/** The picture of the person who acted, or an icon for news from the service. */
function Face({ item, onPress }: FaceProps) {
  const t = useTranslation()
  const { attributes, meta } = item
  const { kind, icon } = attributes
  const sign = kindIcons[kind]
  if (sign) {
    return (
      <View style={[styles.face, styles.sign]}>
        <Icon name={sign} color={colors.primary} />
      </View>
    )
  }
  const reaction = isReactionType(meta?.reaction_type) && reactionVariants[meta.reaction_type]
  return (
    <Button
      accessibilityLabel={getActors(item)[0]?.attributes.full_name ?? t('common.view')}
      disabled={!onPress}
      onPress={onPress}
      style={styles.actor}
    >
      <View style={styles.face}>{icon?.src ? <Picture uri={icon.src} isMinor /> : null}</View>
      {kind === 'reaction' && (
        <View
          style={[
            styles.badge,
            { backgroundColor: reaction ? colors[reaction.color] : colors.neutralShadow },
          ]}
        >
          <Icon
            name={reaction ? reaction.icon : 'heartFilled'}
            size={units.size.icon.tiny}
            color={colors.white}
          />
        </View>
      )}
    </Button>
  )
}

const { spacing } = units
const face = units.size.avatar.large

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 1.5 * spacing,
    minHeight: face + 2 * spacing,
    padding: 2 * spacing,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral300,
  },
  unseen: { backgroundColor: colors.bgGreen },
  words: { flex: 1, alignItems: 'flex-start' },
  message: { alignItems: 'flex-start' },
  text: { ...font.bodyM, color: colors.textSecondary },
  age: { ...font.bodyS, color: colors.textTertiary },
  button: { marginVertical: spacing },
  face: {
    ...centered,
    width: face,
    height: face,
    borderRadius: RadiusValues.CIRCLE,
    overflow: 'hidden',
    backgroundColor: colors.neutral300,
  },
  /** Lets the badge reach over the edge. */
  actor: { overflow: 'visible' },
  sign: { backgroundColor: colors.bgGreen },
  badge: {
    ...centered,
    position: 'absolute',
    right: -spacing / 2,
    bottom: -spacing / 2,
    width: 30,
    height: 30,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: RadiusValues.CIRCLE,
  },
  picture: { width: face, height: face, borderRadius: spacing, overflow: 'hidden' },
})
