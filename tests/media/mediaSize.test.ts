import { calculateMediaSize } from '../../app/media/cards/mediaSize'

const landscape = { width: 6000, height: 4000 }
const portrait = { width: 4000, height: 6000 }

test.each([
  {
    media: landscape,
    box: {
      mediaHeight: 650,
      mediaWidth: 975,
      maxWidth: 975,
      maxHeight: 650,
      minHeight: 325,
      minWidth: 487,
    },
  },
  { media: landscape, maxWidth: 400, box: { maxWidth: 400, maxHeight: 266, minHeight: undefined } },
  { media: portrait, box: { mediaWidth: 433, maxHeight: 650, minHeight: 325, minWidth: 216 } },
  {
    media: portrait,
    maxHeight: 500,
    maxWidth: 300,
    box: { mediaHeight: 500, mediaWidth: 333, maxWidth: 300, maxHeight: 450, minHeight: undefined },
  },
  { media: portrait, maxHeight: 800, box: { mediaHeight: 650 } },
  { media: portrait, maxHeight: 0, box: { mediaHeight: 650 } },
  { media: portrait, minHeight: 75, box: { minHeight: 75, minWidth: undefined } },
  { media: portrait, minHeight: 325, box: { minHeight: 325, minWidth: 216 } },
  { media: { width: 0, height: 0 }, box: { mediaWidth: 650, aspectRatio: 1 } },
  { media: { width: 1, height: 9000 }, box: { mediaWidth: 1, maxWidth: 1 } },
])('the box of $media within $maxWidth x $maxHeight', ({ box, ...asked }) => {
  expect(calculateMediaSize(asked)).toMatchObject(box)
})
