import {
  type CSSProperties,
  memo,
  type ReactNode,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import type { Block } from './blocks'
import { Deferred, HiddenContext, useDeferredRender } from './Deferred.web'
import type { LongListProps } from './LongList.types'

type Props<E> = Pick<LongListProps<E>, 'getKey' | 'drawEntry'> & {
  block: Block<E>
  columns: number
  /** Whether the block is about to be seen: then everything that it still lacks is rendered at once. */
  isDue: boolean
  /** The blocks that are complete and visible. Each block adds and removes itself. */
  shown: Set<Block<E>>
}

/** For browsers: a block of a long list. It is rendered out of sight, piece by piece, and shown when it is complete. */
export const BlockView = memo(function BlockView<E>({
  block,
  columns,
  isDue,
  shown,
  getKey,
  drawEntry,
}: Props<E>) {
  const box = useRef<HTMLDivElement>(null)
  // The pieces of the block were scheduled before this, so they are rendered first.
  const isShown = useDeferredRender(!isDue)
  useLayoutEffect(() => {
    if (!isShown) return
    shown.add(block)
    return () => void shown.delete(block)
  }, [isShown, block, shown])

  const [hasWaited] = useState(!isDue)
  useLayoutEffect(() => {
    // Forces its layout now: the next frame has enough to do with painting it.
    if (isShown && hasWaited) box.current?.getBoundingClientRect()
  }, [isShown, hasWaited])

  const entries = useMemo(() => {
    const width = `${100 / columns}%`
    return block.places.map(({ entry, index, column, top, height }) => (
      <div
        key={getKey(entry)}
        style={{ ...placed, top, left: `${(100 * column) / columns}%`, width, height }}
      >
        <Deferred>{drawEntry(entry, index)}</Deferred>
      </div>
    ))
  }, [block, columns, getKey, drawEntry])

  return (
    <div ref={box} hidden={!isShown}>
      <HiddenContext value={!isShown}>{entries}</HiddenContext>
    </div>
  )
}) as <E>(props: Props<E>) => ReactNode

/** Changes inside of an entry don't affect the layout outside. */
const placed: CSSProperties = { position: 'absolute', contain: 'strict' }
