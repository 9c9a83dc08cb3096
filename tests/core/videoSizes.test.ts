import { getVideoSizeTranslationTag, shouldSaveToFiles } from '../../app/core/videoSizes'

test.each([
  [719, 'sd'],
  [720, 'hd'],
  [1440, 'quad_hd'],
  [2159, 'quad_hd'],
  [2160, '4k_uhd'],
  [4320, '8k_uhd'],
  [-1, undefined],
  [Number.NaN, undefined],
  [1081, 'original'],
])('a video with a short side of %s pixels is called %s', (side, tag) => {
  expect(getVideoSizeTranslationTag(side, 1081)).toBe(tag)
})

test('only the largest videos go to the files', () => {
  expect([2159, 2160].map(shouldSaveToFiles)).toEqual([false, true])
})
