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
  /** Someone is about to see it: whatever it still lacks is made at once. */
  isDue: boolean
  /** The block is in here while it is whole and can be seen. */
  shown: Set<Block<E>>
}

/** For browsers: a block of a long list. It is made out of sight, piece by piece, and shows when it is whole. */
export const BlockView = memo(function BlockView<E>({
  block,
  columns,
  isDue,
  shown,
  getKey,
  drawEntry,
}: Props<E>) {
  const box = useRef<HTMLDivElement>(null)
  // Its pieces have been scheduled before it.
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

/** What changes inside concerns nothing outside. */
const placed: CSSProperties = { position: 'absolute', contain: 'strict' }
