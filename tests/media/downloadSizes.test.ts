import type { Video } from '../../app/core/api'
import { getDownloadMeta, getFirstChoice, showSize } from '../../app/media/sheets/downloadSizes'
import { toMediaRecord } from '../../app/state/media/mediaRecord'
import { medium } from '../state/samples'

const photo = (width: number, height = 4000) => toMediaRecord(medium('7', { width, height }))

const file = (width: number, height: number) => ({ width, height, download_link: `${width}` })
function video(...video_files: Video['video']['video_files']) {
  const { image: _, ...record } = photo(3840, 2160)
  return { ...record, video: { video_files } }
}
const uhd = file(3840, 2160)
const fullHd = file(1920, 1080)
const hd = file(1280, 720)

test.each([
  { media: photo(6000), size: { width: 1920 }, what: 'a large photo' },
  { media: photo(1930), size: {}, what: 'a photo that is hardly larger' },
  { media: video(hd, uhd, fullHd), size: { url: '1920', saveToFiles: false }, what: 'a video' },
  { media: video(uhd), size: { url: '3840', saveToFiles: true }, what: 'the only file of a video' },
])('nobody has to choose: $what', ({ media, size }) => {
  expect(getDownloadMeta(media, getFirstChoice(media), { width: '800', height: '' })).toEqual(size)
})

test.each([
  { choice: 'original', size: {} },
  { choice: 'small', size: { width: 640 } },
  { choice: 'custom', size: { width: 800 } },
])('a photo comes in the chosen size: $choice', ({ choice, size }) => {
  expect(getDownloadMeta(photo(6000), choice, { width: '800', height: '' })).toEqual(size)
})

test('a preset is offered for photos that are clearly larger', () => {
  expect([1930, 1931].map((width) => showSize('large', photo(width)))).toEqual([false, true])
})
