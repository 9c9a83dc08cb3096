import { decode } from 'jpeg-js'
import type { Phone } from './browser'

/**
 * Marks what is missing with a colour that no photograph has: cards that haven't rendered, and pictures that haven't
 * loaded. The room that a list leaves for the header isn't marked.
 */
const MARKS = `
  html, #root [style*="overflow"], #root :has(> img) { background: #f0f !important }
  #root [style*="overflow"] > div { background: linear-gradient(#fff 134px, #f0f 0) !important }
  #root [style*="contain: strict"] { background: #fff }`

/** The share of the view that was empty during `move`, in per cent. */
export async function findBlanks({ page, device }: Phone, move: () => Promise<unknown>) {
  await page.addStyleTag({ content: MARKS })
  const pictures: string[] = []
  device.on('Page.screencastFrame', ({ data, sessionId }) => {
    pictures.push(data)
    // The last frame may arrive when the page has already closed.
    device.send('Page.screencastFrameAck', { sessionId }).catch(() => {})
  })
  await device.send('Page.startScreencast', {
    format: 'jpeg',
    quality: 80,
    everyNthFrame: 8,
    maxWidth: 390,
    maxHeight: 844,
  })
  await move()
  await device.send('Page.stopScreencast')
  if (pictures.length < 20) throw new Error(`There are only ${pictures.length} pictures.`)
  const shares = pictures.map((picture) => getMarkedShare(Buffer.from(picture, 'base64')))
  return (100 * shares.reduce((sum, share) => sum + share, 0)) / shares.length
}

/** The side of a square in pixels, which is larger than a gap between two photographs. */
const SQUARE = 16

/** The share of squares that have nothing but the colour of the marks. */
function getMarkedShare(picture: Buffer) {
  const { width, height, data } = decode(picture, { useTArray: true })
  const isMarked = (x: number, y: number) => {
    const start = 4 * (y * width + x)
    const [red = 0, green = 0, blue = 0] = data.subarray(start, start + 3)
    return red > 220 && green < 40 && blue > 220
  }
  const pixels = Array.from({ length: SQUARE * SQUARE }, (_, i) => i)
  let marked = 0
  let all = 0
  for (let top = 0; top + SQUARE <= height; top += SQUARE) {
    for (let left = 0; left + SQUARE <= width; left += SQUARE) {
      all++
      if (pixels.every((i) => isMarked(left + (i % SQUARE), top + Math.floor(i / SQUARE)))) marked++
    }
  }
  return marked / all
}
