import { useStore } from 'react-redux'
import { POST_COMMENT_REPLIES_REMOVE, POST_COMMENTS_REMOVE } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { PanelSheet } from '../../ui/modals/PanelSheet'

type Props = { id: Id; coverScreen?: boolean; onClose: () => void }

/** Asks whether to delete the comment or reply `id`. */
export function ActionSheetComment({ id, coverScreen, onClose }: Props) {
  const t = useTranslation()
  const { dispatch, getState } = useStore<AppState>()

  const handleDelete = () => {
    const comment = getCommentById(getState(), id)
    if (comment) {
      const { post_id, parent_comment_id: parent } = comment.attributes
      if (parent) {
        dispatch({ type: POST_COMMENT_REPLIES_REMOVE, id, meta: { id: parent, post_id } })
      } else {
        dispatch({ type: POST_COMMENTS_REMOVE, id, meta: { id: post_id } })
      }
    }
    onClose()
  }
  const panel = {
    title: t('posts.comments.delete_confirm'),
    choices: [
      { label: t('common.delete'), isCritical: true, onPress: handleDelete },
      { label: t('common.cancel') },
    ],
  }
  return (
    <PanelSheet
      name="main"
      panel={panel}
      isWorking={false}
      coverScreen={coverScreen}
      onClose={onClose}
    />
  )
}
