import { debounce } from 'es-toolkit'
import {
  type CSSProperties,
  memo,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import { useWindow } from '../../ui/theme/useWindow'
import { type Block, createPlacer, getInView, type Place } from './blocks'
import type { LongListProps } from './LongList.types'

/** How many views are drawn before and after the one that shows. */
const BEFORE = 1
const AFTER = 2
/** The share of a view after which the list looks what comes near: less than a block, so that each comes by itself. */
const STEP = 1 / 4
/** Milliseconds without scrolling after which the list counts as at rest. */
const REST = 100

/**
 * The browser scrolls by itself, and draws nothing anew until another block comes near: then it is added, and those
 * left behind are taken away.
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
  endDistance = 4,
  onEndReached,
  onWidth,
  onViewChange,
  onHold,
  isHeld,
}: LongListProps<E>) {
  const scroller = useRef<HTMLDivElement>(null)
  const body = useRef<HTMLDivElement>(null)
  const { height } = useWindow()
  const [step, setStep] = useState(0)
  const [place] = useState(() => createPlacer<E>())
  const blocks = place({ columns, getHeight, blockHeight: height / 2 }, entries)

  /** Near the start as many as anywhere else: then scrolling adds none. */
  const getNear = (step: number) => {
    const from = Math.max(0, step * STEP - BEFORE) * height
    const to = from + (BEFORE + 1 + STEP + AFTER) * height
    return blocks.filter(({ top, bottom }) => bottom > from && top < to)
  }
  const near = getNear(step)
  const length = Math.max(0, ...(blocks.at(-1)?.ends ?? []))
  const isEndNear = (step: number) => length - (step * STEP + 1) * height < endDistance * height
  const isNearEnd = isEndNear(step)

  const find = (isWanted: (place: Place<E>) => boolean) =>
    blocks.flatMap(({ places }) => places).find(isWanted)
  /** How much of the held entry was scrolled away, and where the list stood when it held it last. */
  const held = useRef({ share: 0, y: 0 })

  const handleView = useEffectEvent((y: number, top: number) => {
    onViewChange?.(getInView(blocks, top, top + height))
    if (y === held.current.y) return
    const first = find((place) => place.top + place.height / 2 > y)
    held.current = { share: first ? (y - first.top) / first.height : 0, y }
    onHold?.(y > 0 ? first?.entry : undefined)
  })
  const getStep = (top: number) => Math.max(0, Math.floor(top / (height * STEP)))
  const handleScroll = useEffectEvent((y: number, top: number) => {
    onScroll?.({ nativeEvent: { contentOffset: { x: 0, y } } })
    const next = getStep(top)
    if (next === step) return
    // A frame that changes the page is a long one, so blocks go only when others come.
    const isSame = getNear(next).every((block) => near.includes(block))
    if (isSame && isEndNear(next) === isNearEnd) return
    // Within this frame: while a browser scrolls by itself, it lets the next frames wait for any other task.
    flushSync(() => setStep(next))
  })
  useEffect(() => {
    const list = scroller.current
    if (!list) return
    let start = body.current?.offsetTop ?? 0
    let isMoving = false
    // What only flies past begins nothing: a clip that starts would cost frames.
    const reportView = debounce(() => {
      isMoving = false
      start = body.current?.offsetTop ?? 0
      handleView(list.scrollTop, list.scrollTop - start)
    }, REST)
    const report = (event: Event) => {
      if (event.target !== list) return
      // The first event tells everyone that a press is over. React would look for listeners at each of the others.
      if (isMoving) event.stopPropagation()
      isMoving = true
      const y = list.scrollTop
      handleScroll(y, y - start)
      reportView()
    }
    const early = { capture: true, passive: true }
    window.addEventListener('scroll', report, early)
    return () => {
      window.removeEventListener('scroll', report, early)
      reportView.cancel()
    }
  }, [])

  const hold = useEffectEvent(() => {
    const place = isHeld && find(({ entry }) => isHeld(entry))
    if (!place || !scroller.current) return
    scroller.current.scrollTop = place.top + held.current.share * place.height
    held.current.y = scroller.current.scrollTop
    setStep(getStep(held.current.y - (body.current?.offsetTop ?? 0)))
  })
  const [firstBlock] = blocks
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list that only grows keeps its first block.
  useLayoutEffect(() => hold(), [firstBlock])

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

  useEffect(() => {
    if (isNearEnd && entries.length > 0) onEndReached?.()
  }, [isNearEnd, entries, onEndReached])

  return (
    <div ref={scroller} style={scrolling}>
      <View style={StyleSheet.flatten(style)}>
        {header}
        <div ref={body} style={{ position: 'relative', height: length }}>
          {near.map((block) => (
            <BlockView
              key={block.places[0]?.index}
              block={block}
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

type BlockProps<E> = Pick<LongListProps<E>, 'getKey' | 'drawEntry'> & {
  block: Block<E>
  columns: number
}

const BlockView = memo(function BlockView<E>({
  block: { places },
  columns,
  getKey,
  drawEntry,
}: BlockProps<E>): ReactNode {
  const width = `${100 / columns}%`
  return places.map(({ entry, index, column, top, height }) => (
    <div
      key={getKey(entry)}
      style={{ ...placed, top, left: `${(100 * column) / columns}%`, width, height }}
    >
      {drawEntry(entry, index)}
    </div>
  ))
}) as <E>(props: BlockProps<E>) => ReactNode

const scrolling: CSSProperties = {
  flex: 1,
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'scroll',
  overflowAnchor: 'none',
  overscrollBehavior: 'contain',
  background: '#fff',
}

/** What changes inside concerns nothing outside. */
const placed: CSSProperties = { position: 'absolute', contain: 'strict' }
