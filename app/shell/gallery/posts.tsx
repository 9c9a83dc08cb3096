/*
 * Requests the posts of one community and shows the first two ids of its list in the store as
 * cards, the second with a comment summary.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getCommunityPosts } from '../../core/actions'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { PostCard } from '../components'
import type { Group } from './group'

/**
 * The request and the selector must use the same id, or the cards would read another community's
 * list.
 */
const COMMUNITY = '10'

/** A post as in a feed, and one as on a profile. */
function Posts() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(getCommunityPosts(COMMUNITY)), [dispatch])
  // With fewer than two posts the missing names are undefined, and their cards are left out.
  const [first, second] = useSelector((state: AppState) =>
    getItems(state, 'communityPosts', COMMUNITY),
  )
  return (
    <View>
      {first && <PostCard id={first} onPress={() => {}} />}
      {second && <PostCard id={second} showCommentSummary onPress={() => {}} />}
    </View>
  )
}

export const posts: Group = { name: 'Posts', Group: Posts }
