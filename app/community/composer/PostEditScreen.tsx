import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { COMMUNITY_POSTS_CREATE_SUBMIT, COMMUNITY_POSTS_EDIT_SUBMIT } from '../../core/actions'
import type { Id } from '../../core/api'
import type { ScreenProps } from '../../core/navigation/screen'
import { usePortraitLock } from '../../core/navigation/usePortraitLock'
import { useTranslation } from '../../core/texts/translation'
import { useMediaSelections } from '../attachments/useMediaSelections'
import { connectPostProps, type PostProps } from '../connectPostProps'
import { createDraftState } from '../createDraftState'
import DescriptionStep from './DescriptionStep'
import { PickingStep } from './PickingStep'
import { useDescription } from './useDescription'

const usePicked = createDraftState<readonly Id[]>([])

/** Where members publish a post in the community `id`, or change the text of `postId`. */
export default function PostEditScreen({ route: { params } }: ScreenProps) {
  usePortraitLock()
  const communityId = String(params?.['id'] ?? '0')
  const postId = params?.['postId']
  // After another sign-in, the draft is there before the post.
  if (postId) return <EditedPost id={String(postId)} place={`post ${postId}`} />
  return <NewPost communityId={communityId} />
}

function NewPost({ communityId }: { communityId: Id }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const place = `new post in ${communityId}`
  const { selections, addSelection, removeSelection } = useMediaSelections(usePicked(place))
  const text = useDescription(communityId, place)
  const [isWriting, setIsWriting] = useState(text.isUnsaved)

  const publish = (description: string) =>
    dispatch({
      type: COMMUNITY_POSTS_CREATE_SUBMIT,
      id: communityId,
      communityId,
      body: { description, medium_ids: selections },
    })

  if (isWriting)
    return (
      <DescriptionStep
        canPublish
        media={selections}
        text={text}
        publishLabel={t('posts.create.form.publish')}
        onPublish={publish}
        onBack={() => setIsWriting(false)}
      />
    )
  return (
    <PickingStep
      selections={selections}
      onAdd={addSelection}
      onRemove={removeSelection}
      isUnsaved={text.isUnsaved}
      onContinue={() => setIsWriting(true)}
    />
  )
}

const EditedPost = connectPostProps(
  ({ id, place, communityId, description: before, canEdit }: PostProps & { place: string }) => {
    const t = useTranslation()
    const dispatch = useDispatch()
    const text = useDescription(communityId, place, before)
    const save = (description: string) =>
      dispatch({ type: COMMUNITY_POSTS_EDIT_SUBMIT, id, communityId, body: { description } })
    return (
      <DescriptionStep
        text={text}
        publishLabel={t('posts.edit.form.publish')}
        canPublish={canEdit}
        onPublish={save}
      />
    )
  },
)
