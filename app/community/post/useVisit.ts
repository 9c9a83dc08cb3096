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
import type { Visit } from './visit'

/** Milliseconds. The form for a reply takes its place first. */
const PAUSE = 500
/** Milliseconds. Then the screen has come to rest. */
const FOCUS_PAUSE = 200

/** How far below the top of the list a comment is brought, as a share of its height. */
const PLACE = 0.2
/** Where most posts have their comments, in points. */
const COMMENTS_TOP = 300

type Post = {
  isLoaded: boolean
  comments: readonly Id[]
  replyTo?: Id
  setReplyTo: (id: Id) => void
}

/** Brings into view what a post was opened for, and later what is answered. */
export function useVisit(visit: Visit, { isLoaded, comments, replyTo, setReplyTo }: Post) {
  const frame = useRef<View>(null)
  const list = useRef<FlatList<Id>>(null)
  const offset = useRef(0)
  const rows = useRef(new Map<Id, View>())
  const input = useRef<TextInput>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const scrollTo = (to: number) => list.current?.scrollToOffset({ offset: to, animated: true })

  /** Measured anew: in browsers, a list doesn't notice that a new comment has moved the others. */
  const show = (id?: Id) =>
    rows.current.get(id ?? '')?.measureInWindow((_x, y, _width, height) =>
      frame.current?.measureInWindow((_x, top, _width, room) => {
        scrollTo(offset.current + y - top - PLACE * Math.max(0, room - height))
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
    }, PAUSE)
  }
  function reply(id: Id) {
    setReplyTo(id)
    bringUp(id)
  }

  const focus = useEffectEvent(() => input.current?.focus())
  useEffect(() => {
    if (isLoaded && visit.focus) return afterIdle(FOCUS_PAUSE, () => focus())
  }, [isLoaded, visit])

  const hasComments = comments.length > 0
  const lead = useEffectEvent(() => {
    if (visit.replyId) reply(visit.replyId)
    else show(comments[0])
  })
  useEffect(() => {
    if (isLoaded && hasComments && (visit.replyId || visit.commentId))
      return afterIdle(PAUSE, () => lead())
  }, [isLoaded, hasComments, visit])

  return {
    frame,
    list: {
      ref: list,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset.current = nativeEvent.contentOffset.y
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
