import type { Notification } from '../../core/api'
import type { Translate } from '../../core/texts/translation'
import type { IconName } from '../../ui/Icon'

type Kind = Notification['attributes']['kind']

/** Icons that stand in place of a person's picture. */
export const kindIcons: { readonly [K in Kind]?: IconName } = {
  custom: 'hot',
  stats: 'views',
  welcome: 'highFive',
}

type CommunityKind = 'comment' | 'reaction' | 'reply'

/** Whether a notification is about a post or a comment. Then the app writes the text itself, and it opens the post. */
export const isCommunityKind = (kind: Kind): kind is CommunityKind =>
  kind === 'comment' || kind === 'reaction' || kind === 'reply'

/** The people who caused a notification, without those whose name is missing. */
export const getActors = ({ meta }: Notification) =>
  meta?.actors?.data?.filter((actor) => actor?.attributes?.full_name) ?? []

/** "Ada and 2 others commented on your post: Where is this?" */
export function getCommunityText(t: Translate, kind: CommunityKind, item: Notification) {
  const { meta } = item
  const count = Math.max((meta?.reaction_count ?? 1) - 1, 0)
  const isFirst = meta?.first_comment || meta?.first_reaction
  const author = getActors(item)[0]?.attributes.full_name ?? t('common.user_name_default')
  const variant = isFirst ? 'first' : count > 1 ? 'many' : 'other'
  const preview = meta?.text ?? ''
  const text = t(`notifications.kinds.${kind}.${variant}`, { author, count, preview })
  // A comment can have nothing but pictures.
  return preview ? text : text.replace(/\s*[:：]\s*$/, '')
}
