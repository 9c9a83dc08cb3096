/*
 * Checks two pure calculations of the feed: how high a carousel is in relation to its width, and
 * which posts are drawn near the view, with the space that stands in for the others.
 */
import { getCarouselHeight } from '../../app/community/feed/carouselHeight'
import { getNear } from '../../app/community/feed/near'

const wide = { width: 400, height: 200 }
const wider = { width: 800, height: 200 }
const larger = { width: 800, height: 400 }
const tall = { width: 200, height: 600 }
const unknown = { width: 0, height: 0 }

// The rows that aren't at full size fit the greatest height over the smallest width, up to 1: wide
// and larger give 400 / 400.
test.each([
  { media: [wide], full: false, height: 0.5 },
  { media: [wider, wide], full: false, height: 0.5 },
  { media: [wide, larger], full: false, height: 1 },
  { media: [tall], full: false, height: 1 },
  { media: [unknown], full: false, height: 1 },
  { media: [wide, tall], full: true, height: 3 },
  { media: [wider, wide], full: true, height: 0.25 },
])('pages of $media, at full size: $full, are $height as high as wide', (row) => {
  expect(getCarouselHeight(row.media, row.full)).toBe(row.height)
})

const ids = ['a', 'b', 'c', 'd', 'e']
const all = new Map(ids.map((id) => [id, 100]))
const some = new Map([...all].slice(0, 2))
/**
 * Here a and b have no height yet, so they add nothing to the space before: c begins at 0, and a
 * view from 50 to 150 takes c and d.
 */
const later = new Map([...all].slice(2))

test.each([
  ['nothing is known yet', new Map(), 0, 500, { first: 0, end: 1, before: 0, after: 0 }],
  ['one more comes at a time', some, 0, 500, { first: 0, end: 3, before: 0, after: 0 }],
  ['there is enough', some, 0, 200, { first: 0, end: 2, before: 0, after: 0 }],
  ['in the middle', all, 150, 300, { first: 1, end: 3, before: 100, after: 200 }],
  ['new ones have come above', later, 50, 150, { first: 2, end: 4, before: 0, after: 100 }],
  ['below the end', all, 900, 1200, { first: 4, end: 5, before: 400, after: 0 }],
])('the posts near the view, when %s', (_, heights, from, to, near) => {
  expect(getNear(ids, heights, from, from, to)).toEqual(near)
})
