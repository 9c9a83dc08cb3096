import { isEqual } from 'es-toolkit'
import {
  type CSSProperties,
  memo,
  useCallback,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { Deferred, HiddenContext, useDeferredRender } from '../../media/grid/Deferred.web'
import { scheduleRender } from '../../media/grid/frameScheduler'
import { AFTER, BEFORE, STEP } from '../../media/grid/overscan'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { LoadState } from '../../ui/loading/LoadState'
import { watchScroll } from '../../ui/scrolling/watchScroll'
import { useWindow } from '../../ui/theme/useWindow'
import { getNear } from './near'
import type * as phone from './PostRows'
import type { PostRowsProps } from './PostRows.types'
import { PullDisc } from './PullDisc.web'

/** Milliseconds without scrolling after which the posts in view count as seen. */
const IDLE_DELAY = 200

/**
 * A virtualised list with native scrolling. Posts render hidden, between the frames, and those far from the view leave
 * only their heights. A `FlatList` renders a whole row in the frame that needs it: its longest frame on a slow phone
 * took half a second, four times as long. "Frames a second in a community" of `npm run bench` shows it.
 *
 * `LongList` knows all heights beforehand, and positions its blocks itself. The height of a post is only known once it
 * has rendered, so here the browser lays out the posts one below the other.
 */
export const PostRows: typeof phone.PostRows = ({
  ids,
  drawPost,
  header,
  style,
  onScroll,
  onScrollBeginDrag,
  setScrollRef,
  isRefreshing,
  onRefresh,
  onMove,
  onView,
  onFocus,
  ...paging
}) => {
  const scroller = useRef<HTMLDivElement>(null)
  const body = useRef<HTMLDivElement>(null)
  const { height: view } = useWindow()
  const [heights] = useState(() => new Map<Id, number>())
  const [shown] = useState(() => new Set<Id>())
  const [near, setNear] = useState(() => ({
    ids,
    ...getNear(ids, heights, 0, 0, view),
    dueFirst: 0,
    dueEnd: 1,
  }))

  const getRows = () =>
    Array.from(body.current?.children ?? []).flatMap((row) => {
      const id = row instanceof HTMLElement && row.dataset['post']
      return id && shown.has(id) ? [{ id, row }] : []
    })

  /** The latest result of `look`. A delayed update must not bring back an earlier one. */
  const wanted = useRef(near)
  const isPlanned = useRef(false)
  const plan = () => {
    if (isPlanned.current) return
    isPlanned.current = true
    scheduleRender(() => {
      isPlanned.current = false
      setNear(wanted.current)
    })
  }

  /** Renders the posts that have come near. Within a layout effect, an update is synchronous without `flushSync`. */
  const look = useEffectEvent((isWithinEffect: boolean) => {
    for (const { id, row } of getRows()) heights.set(id, row.offsetHeight)
    const top = (scroller.current?.scrollTop ?? 0) - (body.current?.offsetTop ?? 0)
    const around = getNear(ids, heights, top, top - BEFORE * view, top + (1 + AFTER) * view)
    const inView = getNear(ids, heights, top, top - STEP * view, top + (1 + 2 * STEP) * view)
    const isLate = ids.slice(inView.first, inView.end).some((id) => !shown.has(id))
    // Each change of the page costs frames, so posts are only removed when others are added.
    const last = wanted.current
    const isDrawn = last.ids === ids && last.first <= around.first && last.end >= around.end
    if (isDrawn && !isLate) return

    const next = { ids, ...around, dueFirst: inView.first, dueEnd: inView.end }
    if (isEqual(next, last)) return

    wanted.current = next
    if (!isLate) plan()
    else if (isWithinEffect) setNear(next)
    else flushSync(() => setNear(next))
  })

  /** The posts that were reported last: only changes are reported. */
  const told = useRef<{ view?: Id[]; focus?: Id[] }>({})
  const tell = useEffectEvent(() => {
    const frame = scroller.current?.getBoundingClientRect()
    if (!frame || frame.height === 0) return
    const boxes = getRows().map(({ id, row }) => ({ id, box: row.getBoundingClientRect() }))
    const getCovering = (share: number) =>
      boxes
        .filter(({ box }) => {
          const seen = Math.min(box.bottom, frame.bottom) - Math.max(box.top, frame.top)
          return seen > 0 && (seen >= box.height || seen >= share * frame.height)
        })
        .map(({ id }) => id)
    const next = { view: getCovering(0.65), focus: getCovering(0.5) }
    const last = told.current
    told.current = next
    if (!isEqual(next.view, last.view)) onView(next.view)
    if (!isEqual(next.focus, last.focus)) onFocus(next.focus)
  })

  const step = useRef(0)
  const handleMove = useEffectEvent((y: number) => {
    onMove()
    onScroll?.({ nativeEvent: { contentOffset: { x: 0, y } } })
    const next = Math.floor(y / (STEP * view))
    if (next === step.current) return
    step.current = next
    look(false)
  })
  const handleBegin = useEffectEvent(() => onScrollBeginDrag?.())
  const stir = useRef<() => void>(undefined)
  useEffect(() => {
    const list = scroller.current
    if (!list) return
    const listening = new AbortController()
    const listeners = { onMove: handleMove, onRest: tell, rest: IDLE_DELAY, onWheel: handleBegin }
    stir.current = watchScroll(list, listeners, listening.signal)
    return () => listening.abort()
  }, [])

  const [drawn, setDrawn] = useState(0)
  const handleShown = useCallback(() => setDrawn((count) => count + 1), [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them changes what is near.
  useLayoutEffect(() => {
    look(true)
    stir.current?.()
  }, [ids, near, view, drawn])

  useImperativeHandle(
    setScrollRef,
    () => ({
      scrollTo: ({ y, animated }) =>
        scroller.current?.scrollTo({ top: y, behavior: animated ? 'smooth' : 'auto' }),
    }),
    [],
  )

  // Posts may have come above: the same ones stay until `look` has counted anew, so that the browser keeps their place.
  const held = ids.indexOf(near.ids[near.first] ?? '')
  const first = held < 0 ? near.first : held

  const isNearEnd = near.end >= ids.length
  const { onTrigger } = paging
  useEffect(() => {
    if (isNearEnd && ids.length > 0) onTrigger?.()
  }, [isNearEnd, ids, onTrigger])

  return (
    <View style={styles.frame}>
      {/* Keys scroll the list, too. */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only listens. */}
      <div
        ref={scroller}
        onTouchStart={onScrollBeginDrag}
        onKeyDown={onScrollBeginDrag}
        style={scrolling}
      >
        <View style={style}>
          {header}
          <div ref={body} style={{ paddingTop: near.before, paddingBottom: near.after }}>
            {ids.slice(first, first + near.end - near.first).map((id, place) => (
              <Row
                key={id}
                id={id}
                index={first + place}
                isDue={near.first + place >= near.dueFirst && near.first + place < near.dueEnd}
                heights={heights}
                shown={shown}
                onShown={handleShown}
                drawPost={drawPost}
              />
            ))}
          </div>
          {ids.length > 0 ? <LoadFoot {...paging} /> : <LoadState {...paging} />}
        </View>
      </div>
      <PullDisc
        list={scroller}
        top={getTop(style)}
        isRefreshing={isRefreshing}
        onPull={onRefresh}
      />
    </View>
  )
}

/** Where the posts begin, below the header that covers the top of the list. */
function getTop(style: PostRowsProps['style']) {
  const { paddingTop } = StyleSheet.flatten(style) ?? {}
  return typeof paddingTop === 'number' ? paddingTop : 0
}

type RowProps = Pick<PostRowsProps, 'drawPost'> & {
  id: Id
  index: number
  /** The post is about to come into view: the parts that it still lacks must render at once. */
  isDue: boolean
  /** The last measured height of each post. */
  heights: ReadonlyMap<Id, number>
  /** The posts that have fully rendered, and are no longer hidden. The row adds and removes its own. */
  shown: Set<Id>
  onShown: () => void
}

/** A post that renders hidden, piece by piece. Until it shows, the row keeps its last measured height. */
const Row = memo(function Row({ id, index, isDue, heights, shown, onShown, drawPost }: RowProps) {
  // Effects of children run first, so the scheduler renders all `Deferred` parts of the post before it shows the row.
  const isShown = useDeferredRender(!isDue)
  useLayoutEffect(() => {
    if (!isShown) return
    shown.add(id)
    onShown()
    return () => void shown.delete(id)
  }, [isShown, id, shown, onShown])

  const post = useMemo(() => drawPost(id, index), [drawPost, id, index])
  return (
    <div
      data-post={id}
      style={{ contain: 'content', height: isShown ? undefined : heights.get(id) }}
    >
      <div hidden={!isShown}>
        <HiddenContext value={!isShown}>
          <Deferred>{post}</Deferred>
        </HiddenContext>
      </div>
    </div>
  )
})

const scrolling: CSSProperties = {
  flex: 1,
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'scroll',
  overscrollBehavior: 'contain',
  background: colors.white,
}

const styles = StyleSheet.create({ frame: { flex: 1 } })
