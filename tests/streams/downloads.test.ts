import {
  AUTH_OUT,
  AUTH_UPDATE,
  ME_DOWNLOADS_ADD,
  MEDIA_DOWNLOAD,
  MEDIA_SHARE,
  mediaResponse,
  type ShareTarget,
} from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { getDownloadedFile, getDownloadProgress, Progress } from '../../app/state/media/downloads'
import { getDownloadURI } from '../../app/streams/media/downloads'
import { type Answer, startApp } from '../app'
import { medium } from '../state/samples'
import { breakOff } from './faults'

// What the browser saves, hands to its share sheet, and copies.
const saved: string[] = []
const shared: ShareData[] = []
const copied: string[] = []
const createElement = () => {
  const link = { download: '', click: () => saved.push(link.download) }
  return link
}
const clipboard = { writeText: async (text: string) => void copied.push(text) }
const sheet = async (data: ShareData) => void shared.push(data)

const openBrowser = (share?: typeof sheet) =>
  Object.defineProperties(globalThis, {
    document: { value: { createElement }, configurable: true },
    navigator: { value: { clipboard, share }, configurable: true },
  })
beforeEach(() => {
  openBrowser(sheet)
  for (const list of [saved, shared, copied]) list.length = 0
})

const jpeg = { 'Content-Type': 'image/jpeg' }
const photo = new Response('12345678', { headers: { ...jpeg, 'Content-Length': '8' } })

function open(file: Answer) {
  const app = startApp({ answer: (request) => (request.startsWith('GET d') ? file : 204) })
  app.dispatch(mediaResponse(medium('7', { title: 'Sea' })))
  return { ...app, texts: () => getAlerts(app.getState(), 'media').map(({ text }) => text) }
}

async function download(file: Answer) {
  const app = open(file)
  const ends: boolean[] = []
  const steps: number[] = []
  app.dispatch({
    type: MEDIA_DOWNLOAD,
    id: '7',
    meta: { width: 640 },
    onComplete: (isSaved) => ends.push(isSaved),
  })
  getDownloadProgress(app.getState(), '7')?.subscribe((percent) => steps.push(percent))
  await app.settle()
  return { app, ends, steps }
}

test('a photo is saved in the wanted size, and the service hears of it', async () => {
  const { app, ends, steps } = await download(photo)
  expect(app.requests).toEqual(['GET d?w=640', 'POST /api/v3/media/7/track_download'])
  expect(saved).toEqual(['ombrix-media-7.jpeg'])
  expect(steps).toEqual([0, 100])
  expect(ends).toEqual([true])
  expect(getDownloadedFile(app.getState(), '7')).toBeDefined()
  expect(app.texts()).toEqual([])
})

test.each<[string, Answer]>([
  ['a missing file', 404],
  ['a broken server', 503],
  ['no connection', 'no connection'],
  ['a web page', new Response('<html>', { headers: { 'Content-Type': 'text/html' } })],
  ['a message', new Response('Come back later')],
  ['an empty file', new Response('', { headers: jpeg })],
  ['half a file', new Response(breakOff(), { headers: jpeg })],
])('%s ends the download once, with its reason and nothing saved', async (_, answer) => {
  const { app, ends, steps } = await download(answer)
  expect(saved).toEqual([])
  expect(steps).toEqual([0, Progress.FAILED])
  expect(ends).toEqual([false])
  expect(app.texts()).toEqual(['The download failed. Please try again.'])
  expect(getDownloadedFile(app.getState(), '7')).toBeUndefined()
})

const auth = { token: 'a', id: '1', providerId: -1, expires: '2100-01-01T00:00:00.000Z' }

test.each<Answer>([photo, 404])(
  'one that ends after the sign-out tells only its caller',
  async (file) => {
    const app = open(file)
    const onComplete = jest.fn()
    app.dispatch({ type: AUTH_UPDATE, auth })
    app.dispatch({ type: MEDIA_DOWNLOAD, id: '7', onComplete })
    app.dispatch({ type: AUTH_OUT, noReq: true })
    await app.settle()
    expect(onComplete).toHaveBeenCalledWith(false)
    expect(app.getState().myDownloads.pages).toEqual({})
    expect(app.requests).not.toContain('POST /api/v3/media/7/track_download')
    expect(app.texts()).toEqual([])
  },
)

test('one that a visitor has begun counts once they have joined', async () => {
  const app = open(photo)
  app.dispatch({ type: MEDIA_DOWNLOAD, id: '7' })
  app.dispatch({ type: AUTH_UPDATE, auth })
  await app.settle()
  expect(app.getState().myDownloads.pages[0]).toEqual(['7'])
})

test.each([
  [undefined, undefined, ''],
  ['d?q=1', undefined, 'd?q=1'],
  ['d', {}, 'd'],
  ['d?q=1', { width: 1920 }, 'd?q=1&w=1920'],
  ['d', { width: 1920, height: 1080 }, 'd?h=1080&w=1920&fit=crop&crop=entropy'],
])('the size is part of the address: %s, %j', (link, size, address) => {
  expect(getDownloadURI(link, size)).toBe(address)
})

describe('sharing a photo', () => {
  const link = { url: 'https://service.test/photo/7', title: 'Sea' }
  const file = { files: [expect.any(File)], title: 'Sea' }

  async function share(app: ReturnType<typeof open>, platform?: ShareTarget) {
    const onMissing = () =>
      new Promise<void>((resolve) =>
        app.dispatch({ type: MEDIA_DOWNLOAD, id: '7', onComplete: () => resolve() }),
      )
    app.dispatch({ type: MEDIA_SHARE, id: '7', platform, onMissing })
    await app.settle()
  }

  test.each<[string, ShareTarget | undefined, string | undefined, ShareData]>([
    ['hands over the saved file', undefined, 'saved', file],
    ['hands over the link when asked to', 'link', 'saved', link],
    ['hands over the link while nothing is saved', 'ig_story', undefined, link],
    ['first saves a file again that has gone', undefined, 'gone', file],
  ])('%s', async (_, platform, before, result) => {
    const { app } = before === 'saved' ? await download(photo) : { app: open(photo) }
    if (before === 'gone') app.dispatch({ type: ME_DOWNLOADS_ADD, id: '7', payload: 'blob:old' })
    await share(app, platform)
    expect(shared).toEqual([result])
  })

  test('copies the link in a browser that has no sheet, and says so', async () => {
    openBrowser()
    const { app } = await download(photo)
    await share(app)
    expect(copied).toEqual([link.url])
    expect(app.texts()).toEqual(['Copied'])
  })

  test('ends without a word when someone closes the sheet', async () => {
    openBrowser(() => Promise.reject(new DOMException('Share canceled', 'AbortError')))
    const { app } = await download(photo)
    await share(app)
    await share(app, 'link')
    expect(copied).toEqual([])
    expect(app.texts()).toEqual([])
  })

  test('as wallpaper says where that can’t be done', async () => {
    const { app } = await download(photo)
    await share(app, 'wallpaper')
    expect(app.texts()).toEqual(['Your wallpaper couldn’t be changed.'])
  })
})
