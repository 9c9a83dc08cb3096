import { useEffect, useEffectEvent, useRef } from 'react'
import type {
  FlatList,
  NativeScrollEvent,
  NativeSyntheticEvent,
  TextInput,
  View,
} from 'react-native'
import type { Id } from '../../core/api'
import { afterIdle } from '../../platform/idle'
import type { Paging } from '../../state/loadStatus'
import type { Visit } from './visit'

/** Milliseconds until the form for a reply has been laid out. */
const IDLE_DELAY = 500
/** Milliseconds until the transition to the screen has ended. */
const FOCUS_DELAY = 200

/** Where a comment comes to stand, as in `scrollToIndex`: 0 is the top of the list, 1 its foot. */
const VIEW_POSITION = 0.2
/** Where most posts have their comments, in points. */
const COMMENTS_TOP = 300
/** The least number of comments in the first render of the list. */
const FIRST_ROWS = 10

type Post = Pick<Paging, 'status' | 'onTrigger'> & {
  isLoaded: boolean
  comments: readonly Id[]
  replyTo?: Id
  setReplyTo: (id: Id) => void
}

/** Scrolls to the comment that a post was opened for, and later to each comment that the user answers. */
export function useVisit(visit: Visit, post: Post) {
  const { isLoaded, comments, status, onTrigger, replyTo, setReplyTo } = post
  const frame = useRef<View>(null)
  const list = useRef<FlatList<Id>>(null)
  const offset = useRef(0)
  const rows = useRef(new Map<Id, View>())
  const input = useRef<TextInput>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const scrollTo = (to: number) => list.current?.scrollToOffset({ offset: to, animated: true })

  /** Measures the row each time: in browsers, a list doesn't notice that a new comment has moved the others. */
  const show = (id?: Id) =>
    rows.current.get(id ?? '')?.measureInWindow((_x, y, _width, height) =>
      frame.current?.measureInWindow((_x, top, _width, room) => {
        scrollTo(offset.current + y - top - VIEW_POSITION * Math.max(0, room - height))
      }),
    )

  function bringUp(id?: Id) {
    if (id === undefined || !comments.includes(id)) {
      scrollTo(COMMENTS_TOP)
      return
    }
    clearTimeout(timer.current)
    timer.current = setTimeout(() => {
      show(id)
      input.current?.focus()
    }, IDLE_DELAY)
  }
  function reply(id: Id) {
    setReplyTo(id)
    bringUp(id)
  }

  const focus = useEffectEvent(() => input.current?.focus())
  useEffect(() => {
    if (isLoaded && visit.focus) return afterIdle(FOCUS_DELAY, () => focus())
  }, [isLoaded, visit])

  const hasComments = comments.length > 0
  const answer = useEffectEvent((id: Id) => reply(id))
  useEffect(() => {
    const { replyId } = visit
    if (isLoaded && hasComments && replyId) return afterIdle(IDLE_DELAY, () => answer(replyId))
  }, [isLoaded, hasComments, visit])

  /** The visit whose comment was shown, or in which the user has already scrolled. */
  const settled = useRef<Visit>(undefined)
  const place = comments.indexOf(visit.commentId ?? '')
  const hasMore = status === 'loading' || status === 'offline' || onTrigger !== undefined
  const isDue = isLoaded && hasComments && visit.commentId !== undefined
  const isSought = isDue && place < 0 && hasMore
  useEffect(() => {
    if (isSought && settled.current !== visit) onTrigger?.()
  }, [isSought, visit, onTrigger])

  const isFound = isDue && !isSought
  const lead = useEffectEvent((due: Visit) => {
    if (settled.current === due) return
    settled.current = due
    // If the comment has been deleted, show the first one.
    show(comments[Math.max(0, place)])
  })
  useEffect(() => {
    if (isFound) return afterIdle(IDLE_DELAY, () => lead(visit))
  }, [isFound, visit])

  return {
    frame,
    list: {
      ref: list,
      // Only rendered rows can be measured, so the first render must include the comment that is to show.
      initialNumToRender: Math.max(FIRST_ROWS, place + 1),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset.current = nativeEvent.contentOffset.y
        settled.current = visit
      },
    },
    keepRow: (id: Id) => (row: View) => {
      rows.current.set(id, row)
      return () => void rows.current.delete(id)
    },
    input,
    reply,
    handleFocus: () => bringUp(replyTo),
  }
}
