/*
 * Draws pictures from the query of a request and answers them as PNG held in memory, without
 * reading or writing a file. The map is assembled as SVG text and shows the same kind of scenery
 * for any place, as only the size, the scale and the presence of markers count. The text is laid
 * out by sharp from markup, so what comes from the query is clamped, matched or escaped first.
 */
import { escape as escapeHtml } from 'es-toolkit'
import sharp, { type Sharp } from 'sharp'
import { Answer, invalid } from '../answer'
import type { Call, Routes } from '../call'

/** Pictures that are drawn on request: maps, and texts to lay over a photo. */
export const drawings: Routes = {
  'GET /maps/api/staticmap': drawMap,
  'GET /~text': drawText,
  'GET /files/avatars/nobody.png': () => png(sharp(Buffer.from(FACE))),
}

const FACE = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" fill="#a9aeb5">
  <rect width="200" height="200" fill="#e4e7eb"/><circle cx="100" cy="80" r="36"/><circle cx="100" cy="196" r="70"/></svg>`

async function drawMap({ query }: Call) {
  // Anything but two whole numbers joined by an x falls back to 400x200, and the limits below turn
  // 5000x0 into 2000x1.
  const [, wide = '400', high = '200'] = /^(\d+)x(\d+)$/.exec(query.get('size') ?? '') ?? []
  const width = Math.min(2000, Math.max(1, Number(wide)))
  const height = Math.min(2000, Math.max(1, Number(high)))
  const scale = query.get('scale') === '2' ? 2 : 1

  const streets = Array.from({ length: 24 }, (_, index) => {
    const at = index * 90 - 600
    return `<path d="M${at} 0 l${height * 0.6} ${height} M0 ${at} l${width} ${-width * 0.25}"/>`
  })
  const [x, y] = [width / 2, height / 2]
  const pin = `<path d="M${x} ${y} c-20 -24 -14 -40 0 -40 s20 16 0 40z" fill="#54ca84"/>`
  // Only the outer size grows with the scale while the viewBox stays, so at scale 2 a 400x200 map
  // has 800x400 pixels and the same drawing.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">
    <rect width="100%" height="100%" fill="#e9e5dc"/>
    <g stroke="#fff" stroke-width="5">${streets.join('')}</g>
    <path d="M0 ${height * 0.8} q${x} ${-height * 0.3} ${width} 0 V${height} H0z" fill="#a9cfe4"/>
    ${query.has('markers') ? pin : ''}
  </svg>`
  return png(sharp(Buffer.from(svg)))
}

async function drawText({ query }: Call) {
  // Missing, unreadable and zero values take the usual one, the rest is clamped: for `w`, 0 gives
  // 800, -5 gives 1 and 5000 gives 2000.
  const points = (key: string, usual: number, most: number) =>
    Math.min(most, Math.max(1, Math.round(Number(query.get(key)) || usual)))
  const width = points('w', 800, 2000)
  const size = points('txt-size', 26, 200)
  // The colour goes into the markup unescaped, so only three or six hex digits pass.
  const color = /^[0-9a-f]{3}$|^[0-9a-f]{6}$/i.exec(query.get('txt-color') ?? '')?.[0] ?? 'fff'
  const words = drawable(query.get('txt'))
  const text = `<span foreground="#${color}">${words}</span>`
  const drawn = sharp({
    text: { text, font: `sans-serif bold ${size}`, width, rgba: true, dpi: 72 },
  })
  const { data, info } = await drawn
    .png()
    .toBuffer({ resolveWithObject: true })
    .catch(() => {
      throw invalid('There is nothing to draw in this text.')
    })
  // The drawn text is only as wide as its longest line, so the rest is filled with transparency:
  // 500 pixels of text at a width of 800 get 300 more. A word that cannot be broken may be wider,
  // and then nothing is added.
  const right = Math.max(0, width - info.width)
  return png(sharp(data).extend({ right, background: '#0000' }))
}

/** SVG allows no control characters, and the picture has room for a few lines only. */
const drawable = (text: string | null) =>
  escapeHtml((text ?? '').slice(0, 300).replace(/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/gu, ' '))

const png = async (picture: Sharp) =>
  new Answer(200, { type: 'image/png', bytes: await picture.png().toBuffer() })
