import { useDispatch, useSelector } from 'react-redux'
import { COMMUNITY_POSTS_REMOVE, type FeedFilter, navigate } from '../../core/actions'
import { CommunityEventCategory, trackCommunityClick } from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getPostById } from '../../state/community/postDetails'
import { isMe } from '../../state/users/me'
import { type Panel, PanelSheet, usePanels } from '../../ui/modals/PanelSheet'

type Props = {
  id: Id
  onClose: () => void
  coverScreen?: boolean
  /** Where it was opened, for the statistics. */
  eventLocation: 'feed' | 'profile' | 'post_details'
  eventPosition?: number
  feedFilter?: FeedFilter
}

type Name = 'main' | 'delete'

/** The actions for the post `id` that the user is allowed to take. */
export function ActionSheet({
  id,
  onClose,
  eventLocation,
  eventPosition,
  feedFilter,
  coverScreen,
}: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const sheet = usePanels<Name>('main')
  const { attributes, meta } = useSelector((state: AppState) => getPostById(state, id)) ?? {}
  const isOwnPost = useSelector((state: AppState) => isMe(state, attributes?.author ?? ''))
  const communityId = attributes?.community?.id

  const report = (category: string, label: object = {}) =>
    trackCommunityClick(
      category,
      { post_id: id, ...label, community_id: communityId, feed_filter: feedFilter },
      eventLocation,
    )

  const handleEdit = () => {
    dispatch(navigate('PostEdit', { id: communityId ?? '', postId: id }))
    onClose()
    report(CommunityEventCategory.POST_EDIT)
  }
  const handleDelete = () => {
    const source = isOwnPost ? 'author' : 'admin'
    dispatch({ type: COMMUNITY_POSTS_REMOVE, id, meta: { id: communityId ?? '' } })
    onClose()
    report(CommunityEventCategory.POST_DELETE, { post_position: eventPosition, source })
  }

  const cancel = { label: t('common.cancel') }
  const panels: Readonly<Record<Name, Panel>> = {
    main: {
      title: t('posts.actions.title'),
      choices: [
        ...(meta?.policy?.can_edit
          ? [{ label: t('posts.actions.edit'), onPress: handleEdit }]
          : []),
        ...(meta?.policy?.can_delete
          ? [
              {
                label: t('posts.actions.delete'),
                isCritical: true,
                onPress: () => sheet.show('delete'),
              },
            ]
          : []),
        { ...cancel, variant: 'black' },
      ],
    },
    delete: {
      title: t('posts.actions.delete_confirm'),
      subtitle: t('posts.actions.delete_confirm_info'),
      choices: [{ label: t('common.delete'), isCritical: true, onPress: handleDelete }, cancel],
    },
  }
  return (
    <PanelSheet
      name={sheet.active}
      panel={panels[sheet.active]}
      isWorking={sheet.isWorking}
      coverScreen={coverScreen}
      onClose={onClose}
    />
  )
}
