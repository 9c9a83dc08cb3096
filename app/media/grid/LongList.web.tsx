import {
  type CSSProperties,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { watchScroll } from '../../ui/scrolling/watchScroll'
import { useHasShown } from '../../ui/tabs/Prerendered'
import { useWindow } from '../../ui/theme/useWindow'
import { BlockView } from './BlockView'
import { type Block, createPlacer, getBetween, getInView, type Place } from './blocks'
import { scheduleRender } from './frameScheduler'
import type { LongListProps } from './LongList.types'
import { AFTER, BEFORE, STEP } from './overscan'

/** Milliseconds without scrolling after which the list counts as at rest. */
const IDLE_DELAY = 100

/**
 * A virtualised list: only the blocks of entries near the view are in the page. The browser scrolls it by itself, and
 * React renders nothing until another block comes near.
 *
 * No library does for this. React Native's own list costs a fifth of the frames in a browser. Libraries for browsers
 * render each card at once when it comes near, which takes longer than a frame: here it is rendered out of sight, piece
 * by piece between the frames. `npm run bench` compares that with a library's grid of mere photos.
 */
export function LongList<E>({
  entries,
  getKey,
  getHeight,
  drawEntry,
  columns = 1,
  header,
  footer,
  style,
  onScroll,
  onScrollBeginDrag,
  setScrollRef,
  endDistance = 4,
  onEndReached,
  onWidth,
  onViewChange,
  onHold,
  isHeld,
}: LongListProps<E>) {
  const scroller = useRef<HTMLDivElement>(null)
  const head = useRef<HTMLDivElement>(null)
  const body = useRef<HTMLDivElement>(null)
  const { height } = useWindow()
  const [step, setStep] = useState(0)
  const [place] = useState(() => createPlacer<E>())
  const blocks = place({ columns, getHeight, blockHeight: height / 2 }, entries)

  /** Near the start, as many blocks are drawn as anywhere else, so that scrolling on adds none. */
  const getNear = (step: number) => {
    const from = Math.max(0, step * STEP - BEFORE) * height
    return getBetween(blocks, from, from + (BEFORE + 1 + STEP + AFTER) * height)
  }
  const near = getNear(step)
  /** The blocks that are in view, or may come into view before the list checks again. */
  const getDue = (step: number) =>
    getBetween(blocks, (step - 1) * STEP * height, ((step + 2) * STEP + 1) * height)
  const due = getDue(step)
  const [shown] = useState(() => new Set<Block<E>>())
  const length = Math.max(0, ...(blocks.at(-1)?.ends ?? []))
  const isEndNear = (step: number) => length - (step * STEP + 1) * height < endDistance * height
  const isNearEnd = isEndNear(step)

  const find = (isWanted: (place: Place<E>) => boolean) =>
    blocks.flatMap(({ places }) => places).find(isWanted)
  /** The share of the held entry that was scrolled away, and the list's scroll offset at that time. */
  const held = useRef({ share: 0, y: 0 })

  /** The entries begin below the header. */
  const getHeadHeight = () => head.current?.offsetHeight ?? 0

  const handleView = useEffectEvent((y: number, top: number) => {
    onViewChange?.(getInView(blocks, top, top + height))
    if (y === held.current.y) return
    const passed = y - getHeadHeight()
    const first = find((place) => place.top + place.height / 2 > passed)
    held.current = { share: first ? (passed - first.top) / first.height : 0, y }
    onHold?.(passed > 0 ? first?.entry : undefined)
  })
  const getStep = (top: number) => Math.max(0, Math.floor(top / (height * STEP)))
  /** The step that the list has been scrolled to. The rendered one, `step`, may lag behind. */
  const reached = useRef(0)
  const handleScroll = useEffectEvent((y: number, top: number) => {
    onScroll?.({ nativeEvent: { contentOffset: { x: 0, y } } })
    const next = getStep(top)
    if (next === reached.current) return
    reached.current = next
    const catchUp = () => setStep(reached.current)
    // A long frame is better than an empty place.
    if (!getDue(next).every((block) => shown.has(block))) return flushSync(catchUp)
    // A frame that changes the page costs much, so blocks are removed only when others are added.
    const isSame = getNear(next).every((block) => near.includes(block))
    if (!isSame || isEndNear(next) !== isNearEnd) scheduleRender(catchUp)
  })
  const handleBeginDrag = useEffectEvent(() => onScrollBeginDrag?.())
  useEffect(() => {
    const list = scroller.current
    if (!list) return
    let start = 0
    // The height of the header may change, when it loads or is expanded.
    const observer = new ResizeObserver(() => {
      start = body.current?.offsetTop ?? 0
    })
    if (list.firstElementChild) observer.observe(list.firstElementChild)
    const listening = new AbortController()
    watchScroll(
      list,
      {
        onMove: (y) => handleScroll(y, y - start),
        // Entries that only fly past don't count as in view: starting a clip would cost frames.
        onRest: (y) => handleView(y, y - start),
        rest: IDLE_DELAY,
        onWheel: handleBeginDrag,
      },
      listening.signal,
    )
    return () => {
      listening.abort()
      observer.disconnect()
    }
  }, [])

  const hold = useEffectEvent(() => {
    const place = isHeld && find(({ entry }) => isHeld(entry))
    if (!place || !scroller.current) return
    scroller.current.scrollTop = getHeadHeight() + place.top + held.current.share * place.height
    held.current.y = scroller.current.scrollTop
    reached.current = getStep(held.current.y - (body.current?.offsetTop ?? 0))
    setStep(reached.current)
  })
  const [firstBlock] = blocks
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list that only grows keeps its first block.
  useLayoutEffect(() => hold(), [firstBlock])

  /** If other entries arrive before the list rests, it must not go back to the entry that was in view before. */
  const release = useEffectEvent((y: number) => {
    if (y !== held.current.y) onHold?.()
  })
  useImperativeHandle(
    setScrollRef,
    () => ({
      scrollTo: ({ y, animated }) => {
        release(y)
        scroller.current?.scrollTo({ top: y, behavior: animated ? 'smooth' : 'auto' })
      },
    }),
    [],
  )

  const handleWidth = useEffectEvent((width: number) => onWidth?.(width))
  useLayoutEffect(() => {
    const list = scroller.current
    if (!list) return
    // Without the scroll bar.
    const report = () => handleWidth(list.clientWidth)
    report()
    const observer = new ResizeObserver(report)
    observer.observe(list)
    return () => observer.disconnect()
  }, [])

  const hasShown = useHasShown()
  useEffect(() => {
    if (hasShown && isNearEnd && entries.length > 0) onEndReached?.()
  }, [hasShown, isNearEnd, entries, onEndReached])

  const content = StyleSheet.flatten(style)
  const background = String(content?.backgroundColor ?? colors.white)
  return (
    // An opaque background lets the browser scroll the list without painting it again.
    <div ref={scroller} onTouchStart={onScrollBeginDrag} style={{ ...scrolling, background }}>
      <View style={content}>
        <div ref={head}>{header}</div>
        <div ref={body} style={{ position: 'relative', height: length }}>
          {near.map((block) => (
            <BlockView
              key={block.places[0]?.index}
              block={block}
              isDue={due.includes(block)}
              shown={shown}
              columns={columns}
              getKey={getKey}
              drawEntry={drawEntry}
            />
          ))}
        </div>
        {footer}
      </View>
    </div>
  )
}

const scrolling: CSSProperties = {
  flex: 1,
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'scroll',
  overflowAnchor: 'none',
  overscrollBehavior: 'contain',
}
