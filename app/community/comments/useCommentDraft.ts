import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { POST_COMMENT_REPLIES_CREATE, POST_COMMENTS_CREATE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { type ByKey, get, set } from '../../state/records'
import { useMediaSelections } from '../attachments/useMediaSelections'
import { createWriting } from '../createWriting'

const useChosen = createWriting<Id | undefined>()
const useTexts = createWriting<ByKey<string>>()

export type CommentDraft = ReturnType<typeof useCommentDraft>

/**
 * What someone writes under a post. The post and each comment that is answered have a text of their own, so that none is
 * lost or goes to the wrong place. It stays until the service has taken it.
 */
export function useCommentDraft(postId: Id) {
  const dispatch = useDispatch()
  const place = `comments of ${postId}`
  const [chosen, setReplyTo] = useChosen(place, undefined)
  // The comment may be deleted meanwhile.
  const replyTo = useSelector((state: AppState) => chosen && getCommentById(state, chosen)?.id)
  const target = replyTo ?? postId
  const [texts, setTexts] = useTexts(place, {})
  const [isSending, setIsSending] = useState(false)
  const media = useMediaSelections(place)
  const text = get(texts, target) ?? ''

  const write = (written: string) => setTexts((held) => set(held, target, written))

  function send() {
    setIsSending(true)
    const payload = {
      text,
      attachments: media.selections.map(
        (medium_id) => ({ attachment_type: 'medium', medium_id }) as const,
      ),
    }
    const handleReject = () => setIsSending(false)
    const handleSuccess = () => {
      setIsSending(false)
      write('')
      media.clearSelections()
    }
    const meta = { id: target, onSuccess: handleSuccess, onReject: handleReject }
    dispatch(
      replyTo
        ? { type: POST_COMMENT_REPLIES_CREATE, comment_id: replyTo, payload, meta }
        : { type: POST_COMMENTS_CREATE, post_id: postId, payload, meta },
    )
  }
  return { postId, replyTo, setReplyTo, text, write, media, isSending, send }
}
