import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { POST_COMMENT_REPLIES_CREATE, POST_COMMENTS_CREATE } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getCommentById } from '../../state/community/commentDetails'
import { type ByKey, get, set, without } from '../../state/records'
import { useMediaSelections } from '../attachments/useMediaSelections'
import { createDraftState } from '../createDraftState'

const lasting = { isLasting: true }
const useTexts = createDraftState<ByKey<string>>({}, lasting)
const useMedia = createDraftState<readonly Id[]>([], lasting)
const useLatest = createDraftState<Id | undefined>(undefined, lasting)
const useIsSending = createDraftState(false, lasting)

/**
 * The draft of a comment on a post. The post and each comment that is answered have a text of their own, so that none is
 * lost or goes to the wrong place. It stays until the service has taken it.
 */
export function useCommentDraft(postId: Id) {
  const dispatch = useDispatch()
  const [texts, setTexts] = useTexts(postId)
  const media = useMediaSelections(useMedia(postId))
  const [isSending, setIsSending] = useIsSending(postId)
  /** The comment that the latest text answers. The form starts with it when the user comes back. */
  const [latest, setLatest] = useLatest(postId)
  const [chosen, setReplyTo] = useState(latest)
  // The comment may be deleted meanwhile.
  const replyTo = useSelector((state: AppState) => chosen && getCommentById(state, chosen)?.id)
  const target = replyTo ?? postId
  const text = get(texts, target) ?? ''

  function write(written: string) {
    setTexts((held) => (written ? set(held, target, written) : without(held, [target])))
    setLatest(written ? replyTo : undefined)
  }

  function send() {
    setIsSending(true)
    // If the user comes back before the answer, or after a refusal, the form shows what was sent.
    setLatest(replyTo)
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
