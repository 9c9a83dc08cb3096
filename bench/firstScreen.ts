/*
 * Times when the photographs in view are painted, in the app and on a bare page that puts the same
 * pictures at the same places. A first load of the app finds those places, the bare page is
 * written from them, and both addresses then go through the same load. Inside the page,
 * watchPaints fills the shared map of paints and findPhotos reads it, so the watcher must be
 * installed before navigation.
 */
import { writeFileSync } from 'node:fs'
import type { Browser } from 'playwright-core'
import { onPhone, sleep, throttleCpu } from './browser'
import { compare, type Figures, type Measure, type Row, type Setup } from './figures'

declare global {
  /** When each picture was first painted, by address. The app takes pictures over from the placeholder. */
  var paints: Map<string, number>
}

const rows: readonly Row[] = [
  { label: 'First photo painted, ms', figure: 'first', digits: 0, target: 'at most 3.0' },
  {
    label: 'First screen of photos painted, ms',
    figure: 'screen',
    digits: 0,
    target: 'at most 1.9',
  },
]

type Place = { src: string; left: number; top: number; width: number; height: number }

/** How long a visitor with an empty cache waits, beside a bare page with the same photographs. */
export const firstScreen = (setup: Setup): readonly Measure[] => [
  { rows, run: () => measure(setup) },
]

async function measure({ browser, origin, references }: Setup) {
  const { photos } = await load(browser, origin)
  // The page must be on disk before compare starts, because the second of its loads requests it
  // from the served folder.
  writeFileSync(`${references}/bare.html`, toBarePage(photos))
  return compare(
    async () => (await load(browser, origin)).figures,
    async () => (await load(browser, `${origin}/reference/bare.html`)).figures,
  )
}

/**
 * The keys of a place double as CSS properties: left 8 and top 100 become "left:8px;top:100px".
 */
const toBarePage = (photos: readonly Place[]) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1" />
${photos
  .map(
    ({ src, ...place }) =>
      `<img src="${src.replaceAll('&', '&amp;')}" style="position:absolute;object-fit:cover;${Object.entries(
        place,
      )
        .map(([side, points]) => `${side}:${points}px`)
        .join(';')}" />`,
  )
  .join('\n')}
`

const load = (browser: Browser, url: string) =>
  onPhone(browser, async (phone) => {
    const { page } = phone
    await page.addInitScript(watchPaints)
    await throttleCpu(phone)
    await page.goto(url, { waitUntil: 'commit' })

    let photos = await page.evaluate(findPhotos)
    // Stops once two samples, a second apart, are equal and not empty. With samples of none, A, A
    // and B, A and B, it ends at the fourth.
    for (let seen = ''; !photos.length || JSON.stringify(photos) !== seen; ) {
      seen = JSON.stringify(photos)
      await sleep(1000)
      photos = await page.evaluate(findPhotos)
    }
    const paints = photos.map(({ paint }) => paint)
    const figures: Figures = { first: Math.min(...paints), screen: Math.max(...paints) }
    // The paint time is dropped here, since toBarePage would write it out as a style.
    return { figures, photos: photos.map(({ paint, ...place }) => place) }
  })

/** The browser reports the paints of marked elements only, so each picture is marked as it is added. */
function watchPaints() {
  globalThis.paints = new Map()
  const keep = (
    entry: PerformanceEntry & { url?: string; renderTime?: number; loadTime?: number },
  ) => {
    const { url = '', renderTime, loadTime = 0 } = entry
    // The first paint of an address wins. A render time of 0 means that the browser withholds it,
    // so the load time steps in.
    if (!paints.has(url)) paints.set(url, renderTime || loadTime)
  }
  new PerformanceObserver((list) => list.getEntries().forEach(keep)).observe({
    type: 'element',
    buffered: true,
  })
  new MutationObserver(() => {
    for (const image of document.querySelectorAll('img:not([elementtiming])'))
      image.setAttribute('elementtiming', 'photo')
  }).observe(document, { childList: true, subtree: true })
}

/** The painted pictures that can be seen, once the app has taken over. */
function findPhotos() {
  if (document.getElementById('cover')) return []
  return Array.from(document.images).flatMap((image) => {
    const { left, top, width, height, bottom, right } = image.getBoundingClientRect()
    // The middle of the visible part: edges at -100 and 200 give 50 + 50 = 100. For a picture
    // wholly below the screen the point falls outside it, and elementsFromPoint finds nothing.
    const x = (Math.max(left, 0) + Math.min(right, innerWidth)) / 2
    const y = (Math.max(top, 0) + Math.min(bottom, innerHeight)) / 2
    const paint = paints.get(image.src)
    const isSeen = document.elementsFromPoint(x, y).includes(image)
    return isSeen && paint !== undefined
      ? [{ src: image.src, left, top, width, height, paint }]
      : []
  })
}
