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
import { useWindow } from '../ui/theme/useWindow'
import { type Block, createPlacer, getInView, type Place } from './blocks'
import type { LongListProps } from './LongList.types'

/** How many views are drawn before and after the one that shows. */
const BEFORE = 1
const AFTER = 2
/** Milliseconds without scrolling after which the list counts as at rest. */
const REST = 100

/**
 * The browser scrolls by itself, and draws nothing anew until another half of a view begins: then the blocks that
 * come near are added, and those left behind are taken away.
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
  const getStep = (top: number) => Math.max(0, Math.floor(top / (height / 2)))
  const handleScroll = useEffectEvent((y: number, top: number) => {
    onScroll?.({ nativeEvent: { contentOffset: { x: 0, y } } })
    const next = getStep(top)
    // Within this frame: while a browser scrolls by itself, it lets the next frames wait for any other task.
    if (next !== step) flushSync(() => setStep(next))
  })
  useEffect(() => {
    const list = scroller.current
    if (!list) return
    let start = body.current?.offsetTop ?? 0
    // What only flies past begins nothing: a clip that starts would cost frames.
    const reportView = debounce(() => {
      start = body.current?.offsetTop ?? 0
      handleView(list.scrollTop, list.scrollTop - start)
    }, REST)
    const report = () => {
      const y = list.scrollTop
      handleScroll(y, y - start)
      reportView()
    }
    list.addEventListener('scroll', report, { passive: true })
    return () => {
      list.removeEventListener('scroll', report)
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

  const length = Math.max(0, ...(blocks.at(-1)?.ends ?? []))
  const isNearEnd = length - (step / 2 + 1) * height < endDistance * height
  useEffect(() => {
    if (isNearEnd && entries.length > 0) onEndReached?.()
  }, [isNearEnd, entries, onEndReached])

  // Near the start as many are drawn as anywhere else: then scrolling adds none.
  const from = Math.max(0, (step / 2 - BEFORE) * height)
  const to = from + (BEFORE + 1.5 + AFTER) * height
  return (
    <div ref={scroller} style={scrolling}>
      <View style={StyleSheet.flatten(style)}>
        {header}
        <div ref={body} style={{ position: 'relative', height: length }}>
          {blocks
            .filter(({ top, bottom }) => bottom > from && top < to)
            .map((block) => (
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
