import { expo } from '../../../app.json'
import type { Feed, Medium } from '../../core/api'
import type { ConfigRecord } from '../../core/config'
import { returnValidLocale } from '../../core/texts/locales'
import { setImgixDimensions } from '../../core/texts/query'
import { controlsHeight, getPictureHeight, userHeight } from '../../media/cards/fullCardSize'
import { getWindow } from '../../platform/device'
import { showDialog } from '../../platform/dialog'
import { isBrowserLandscape } from '../../platform/metrics'
import { scrollBarWidth } from '../../platform/scrollBar'
import { getFeedMargin, homeHeaderHeight } from '../../search/homeHeader'
import { units } from '../../ui/theme/units'

// Prefetching before the app's script runs: the build inlines this script into the page. It sends the app's first
// requests, and shows visitors a placeholder: the first photographs where Home will draw them. `platform/headStart`
// hands both over to the app. Import nothing but plain numbers and functions: all of it is sent before anything else.

const prefetched = new Map<string, Promise<Response>>()
globalThis.prefetched = prefetched

/** Milliseconds that the app waits for the first photographs. */
const FEED_TIMEOUT = 1000

function ask(url: string, options?: RequestInit) {
  const answer = fetch(url, options)
  prefetched.set(url, answer)
  return answer
}

const read = async <Body>(answer: Promise<Response>): Promise<Body> => (await answer).clone().json()

// The app has stored this language. It is empty for members, whose feed can't be prefetched without their session.
const language = readVisitor() ?? returnValidLocale(navigator.language)
const isVisitorAtHome = location.pathname === '/' && language !== ''

/** Reading throws where people have forbidden pages to store anything. */
function readVisitor(): string | undefined {
  try {
    return localStorage['visitor']
  } catch {
    return undefined
  }
}

async function showPhotos(config: Promise<Response>) {
  const { base_api_url = '', base_api_key: key = '' } = await read<ConfigRecord>(config)
  const url = base_api_url.replace(/\/+$/, '')
  const probe = ask(url, { method: 'HEAD' })
  probe.catch(() => {}) // The app handles the failure.
  if (!isVisitorAtHome) return

  const feed = await read<Feed<Medium>>(
    ask(`${url}/${language}/api/v2/feed`, {
      credentials: 'include',
      headers: { 'secret-key': key, 'X-Client-Type': 'mobile', 'X-Client-Version': expo.version },
    }),
  )
  if (!isOneColumn() || (await probe).status === 503) return
  // On a slow connection, the photographs would delay the script, without which nothing can be pressed.
  await script
  const cover = drawCover(feed.data)
  if (hasStarted) return // The app draws them itself.
  document.body.append(cover)
  await Promise.all(Array.from(cover.querySelectorAll('img'), (image) => image.decode()))
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
}

function isOneColumn() {
  const { isTablet, ...size } = getWindow()
  return !isTablet && !isBrowserLandscape(size) && size.width <= units.size.media.medium
}

function drawCover(media: readonly Medium[]) {
  const cover = document.createElement('div')
  cover.id = 'cover'
  cover.ariaHidden = 'true'
  cover.style.borderBottomWidth = `${units.size.nav}px`

  const { height } = getWindow()
  const width = getWindow().width - scrollBarWidth
  const { users } = units.feedPadding
  const avatar = units.size.avatar.medium
  let top = homeHeaderHeight + getFeedMargin(false)
  for (const { attributes } of media) {
    if (top >= height) break
    const { user, image, video, main_color } = attributes
    if (user?.avatar) {
      const face = picture(user.avatar.medium, users.left, top + users.top, avatar, avatar)
      face.style.borderRadius = '50%'
      cover.append(face)
    }
    top += userHeight
    const shown = getPictureHeight(attributes, width)
    const address = video ? video.thumbnail.medium : (image?.fixed_width_medium ?? '')
    const photo = picture(fit(address, width, shown), 0, top, width, shown)
    photo.style.background = `rgb(${main_color})`
    cover.append(photo)
    top += shown + controlsHeight
  }
  return cover
}

function picture(src: string, left: number, top: number, width: number, height: number) {
  const image = Object.assign(new Image(width, height), { src })
  image.style.left = `${left}px`
  image.style.top = `${top}px`
  return image
}

/** The address at which the app will request the same picture. */
const fit = (src: string, width: number, height: number) =>
  setImgixDimensions(
    src,
    Math.round(width * devicePixelRatio),
    Math.round(height * devicePixelRatio),
  )

const app = document.querySelector<HTMLLinkElement>('#app')!
/** Resolves once the app's script has arrived. Its `load` event comes later, but some browsers block the timings. */
const script = new Promise<void>((come) => {
  app.addEventListener('load', () => come())
  new PerformanceObserver((list) => {
    if (list.getEntriesByName(app.href).length) come()
  }).observe({ type: 'resource', buffered: true })
})

let hasStarted = false

function startApp() {
  hasStarted = true
  import(/* @vite-ignore */ app.href).catch(tellFailure)
}

/** The build inserts them: the message and the label of the button for a failed start, in each language. */
declare const failureTexts: Readonly<Record<string, readonly [text: string, action: string]>>

/** If the script fails to load, the page would stay blank, or show a placeholder of Home that can't be used. */
function tellFailure(error: unknown) {
  console.error('The app did not start:', error)
  document.querySelector('#cover')?.remove()
  const locale = language || returnValidLocale(navigator.language)
  const texts = failureTexts[locale] ?? failureTexts['en-us']
  if (texts) showDialog('Ombrix', texts[0], [{ text: texts[1], onPress: () => location.reload() }])
}

/** The build inserts it, too: the address of the configuration, if it is on another host than the page. */
declare const configUrl: string

const photos = showPhotos(ask(configUrl || `${location.origin}/remote-config`)).catch(() => {})
const patience = new Promise((end) => setTimeout(end, FEED_TIMEOUT))
Promise.race([photos, isVisitorAtHome && patience]).then(startApp)
