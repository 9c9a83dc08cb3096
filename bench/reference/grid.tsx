/*
 * Shows the photographs as a virtualized grid in two lanes that scrolls with the window. Sizes are
 * worked out once, when the module loads, and the virtualizer and the tiles share them.
 */
import { useWindowVirtualizer } from '@tanstack/react-virtual'
import { memo } from 'react'
import { createRoot } from 'react-dom/client'
import { fit, photos } from './photos'

const GAP = 8
/**
 * On a page 390 wide, a column is (390 - 8) / 2 = 191, and a photo of 1200 by 800 becomes 127
 * high.
 */
const width = (document.documentElement.clientWidth - GAP) / 2
const heights = photos.map((photo) => Math.round((width * photo.height) / photo.width))

type Props = { index: number; column: number; top: number }

/**
 * Its props are plain numbers, so memo skips tiles whose place hasn't changed while scrolling.
 */
const Tile = memo(function Tile({ index, column, top }: Props) {
  const photo = photos[index]
  const height = heights[index] ?? 0
  const place = { top: 0, left: column * (width + GAP), transform: `translateY(${top}px)` }
  return (
    photo && (
      <img
        src={fit(photo, width, height)}
        alt=""
        decoding="async"
        width={width}
        height={height}
        style={{ position: 'absolute', ...place }}
      />
    )
  )
})

/** Photographs in two columns, and nothing else. */
function Grid() {
  const grid = useWindowVirtualizer({
    count: photos.length,
    lanes: 2,
    gap: GAP,
    overscan: 6,
    useFlushSync: false,
    // These heights are final, so no tile has to be measured after it renders.
    estimateSize: (index) => heights[index] ?? 0,
  })
  return (
    <div style={{ position: 'relative', height: grid.getTotalSize() }}>
      {grid.getVirtualItems().map(({ index, lane, start }) => (
        <Tile key={index} index={index} column={lane} top={start} />
      ))}
    </div>
  )
}

const root = document.getElementById('root')
if (root) createRoot(root).render(<Grid />)
