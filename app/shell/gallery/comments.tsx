/*
 * Loads one community post and shows its comments in full, its highlight in two forms, and the
 * author line of its first comment. The comments are read from the store by the post's id, so they
 * appear once the request has filled that list.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getCommunityPostMulti } from '../../core/actions'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { Comment, CommentAuthor, CommentHighlight, CommentHighlightMinimal } from '../components'
import type { Group } from './group'

/**
 * Used for the request, for the list lookup and as the id of both highlights, which have to agree.
 */
const post = '20002'
const doNothing = () => {}

/** Comments as they stand under a post, in a feed, and in one line. */
function Comments() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(getCommunityPostMulti(post)), [dispatch])
  // On an empty list comments[0] is undefined, so the author line below waits for the first
  // comment.
  const comments = useSelector((state: AppState) => getItems(state, 'communityComments', post))
  return (
    <>
      <View>
        {comments.map((id) => (
          <Comment key={id} includeReplies id={id} onReply={doNothing} onDelete={doNothing} />
        ))}
      </View>
      <CommentHighlight id={post} onReply={doNothing} onPress={doNothing} />
      <CommentHighlightMinimal showAvatarStack id={post} onPress={doNothing} />
      {comments[0] && <CommentAuthor id={comments[0]} onCancel={doNothing} />}
    </>
  )
}

export const comments: Group = { name: 'Comments', Group: Comments }
