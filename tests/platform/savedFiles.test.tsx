import { NativeModules, Platform, View } from 'react-native'
import Share from 'react-native-share'
import { releaseCapture } from 'react-native-view-shot'
import { hasSavedFile, saveFile } from '../../app/platform/savedFiles'
import { share, shareFile, shareFileTo } from '../../app/platform/share'
import { takeSnapshot } from '../../app/platform/snapshot'

// A fake disk and photo library: these packages need a real phone.

type MockPart = string | { uri: string }
type MockOptions = { onProgress: (bytes: object) => void }
const mockDisk = new Set<string>()
let mockContent = ''
const mockLibrary = new Set<string>()
jest.mock('expo-file-system', () => {
  class Entry {
    readonly uri: string
    constructor(...parts: MockPart[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/')
    }
    get exists() {
      return mockDisk.has(this.uri)
    }
    create() {
      mockDisk.add(this.uri)
    }
    delete() {
      for (const uri of mockDisk) if (uri.startsWith(this.uri)) mockDisk.delete(uri)
    }
    open() {
      return { readBytes: () => Buffer.from(mockContent), close() {} }
    }
    copy(to: Entry) {
      to.create()
    }
  }
  class File extends Entry {
    static createDownloadTask = (url: string, file: File, { onProgress }: MockOptions) => ({
      downloadAsync: async () => {
        file.create()
        onProgress({ bytesWritten: 5, totalBytes: 10 })
        if (url === 'broken') throw new Error('The connection is lost')
        mockContent = url === 'page' ? '\r\n<!doctype html>' : 'JPEG'
        return file
      },
    })
    static downloadFileAsync = async (url: string, file: File) => {
      if (url === 'broken') throw new Error('The connection is lost')
      return file
    }
  }
  return { File, Directory: Entry, Paths: { cache: { uri: 'file:///cache' } } }
})
jest.mock('expo-media-library', () => {
  const Asset = (id: string) => ({
    id,
    getUri: async () => {
      if (!mockLibrary.has(id)) throw new Error('It was deleted')
      mockDisk.add('file:///library/1')
      return 'file:///library/1'
    },
  })
  Asset.create = async () => {
    mockLibrary.add('ph://1')
    return Asset('ph://1')
  }
  return { Asset: Object.assign(jest.fn(Asset), Asset) }
})
jest.mock('react-native-share', () => ({
  __esModule: true,
  default: { open: jest.fn(), shareSingle: jest.fn() },
  Social: { Instagram: 'instagram', InstagramStories: 'instagramstories' },
}))

jest.mock('react-native-view-shot', () => ({
  captureRef: async () => '/tmp/1.jpg',
  releaseCapture: jest.fn(),
}))

const { open, shareSingle } = jest.mocked(Share)

afterEach(() => jest.restoreAllMocks())

const name = 'ombrix-media-7.jpeg'
const steps: number[] = []
const save = (url: string) => saveFile({ url, name, onProgress: (percent) => steps.push(percent) })

test('a file goes to the photo library, and nothing is left beside it', async () => {
  expect(await save('https://files.test/7')).toBe('ph://1')
  expect(steps).toEqual([50])
  expect([...mockDisk]).toEqual([])
  expect(await hasSavedFile('ph://1')).toBe(true)
  expect(await hasSavedFile('ph://2')).toBe(false)
})

test.each([
  ['breaks', 'broken', 'The connection is lost'],
  ['brings a web page', 'page', 'A page came in place of the file'],
])('what was written is deleted when a download %s', async (_, url, reason) => {
  mockDisk.clear()
  mockLibrary.clear()
  await expect(save(url)).rejects.toThrow(reason)
  expect([...mockDisk, ...mockLibrary]).toEqual([])
})

test('a video for a folder stays out of the library, and is kept to be shared if one is chosen', async () => {
  mockDisk.clear()
  mockLibrary.clear()
  const download = { url: 'https://files.test/7', name, toFiles: true, onProgress() {} }
  open.mockRejectedValueOnce(Object.assign(new Error('CANCELLED'), { code: 'CANCELLED' }))
  expect(await saveFile(download)).toBeUndefined()
  open.mockRejectedValueOnce(new Error('The disk is full'))
  await expect(saveFile(download)).rejects.toThrow('The disk is full')
  expect(open).toHaveBeenLastCalledWith(expect.objectContaining({ saveToFiles: true }))
  expect([...mockDisk, ...mockLibrary]).toEqual([])

  open.mockResolvedValueOnce({ success: true, message: '' })
  expect(await hasSavedFile((await saveFile(download)) ?? '')).toBe(true)
  expect([...mockLibrary]).toEqual([])
})

test.each([
  { OS: 'ios', success: true, result: 'shared' },
  { OS: 'ios', success: false, result: 'dismissed' },
  { OS: 'android', success: false, result: 'shared' },
] as const)('a sheet on $OS tells that it was $result', async ({ OS, success, result }) => {
  jest.replaceProperty(Platform, 'OS', OS)
  open.mockImplementationOnce(async ({ failOnCancel = true }) => {
    if (failOnCancel && !success) throw new Error('User did not share')
    return { success, message: '' }
  })
  expect(await share({ url: 'https://service.test/photo/7' })).toBe(result)
})

describe('a saved file is shared', () => {
  const file = { address: 'ph://1', name, title: 'Sea', type: 'image/jpeg' } as const
  const story = {
    appId: '5',
    stickerImage: 'https://service.test/~text',
    backgroundTopColor: '#000000',
    backgroundBottomColor: '#ffffff',
    attributionURL: 'https://service.test/photo/7',
  }
  const copy = expect.stringMatching(/^file:\/\/\/cache\/.*\/ombrix-media-7\.jpeg$/)
  beforeEach(() => {
    mockLibrary.add('ph://1')
    open.mockResolvedValue({ success: true, message: '' })
  })

  test('as a copy that other apps may read', async () => {
    await shareFile(file)
    expect(open).toHaveBeenCalledWith(expect.objectContaining({ url: copy, type: 'image/jpeg' }))
  })

  test('in a story, under its caption', async () => {
    await shareFileTo('ig_story', file, story)
    expect(shareSingle).toHaveBeenCalledWith({
      ...story,
      social: 'instagramstories',
      title: 'Sea',
      backgroundImage: copy,
      stickerImage: 'file:///cache/sticker.png',
    })
  })

  test('in a story without a caption that can’t be fetched', async () => {
    await shareFileTo('ig_story', file, { ...story, stickerImage: 'broken' })
    const options = shareSingle.mock.lastCall?.[0]
    expect(options).toMatchObject({ backgroundImage: copy, stickerImage: undefined })
  })

  test('in the feed of an iPhone, straight from the library', async () => {
    await shareFileTo('ig_feed', file, story)
    expect(shareSingle).toHaveBeenLastCalledWith(
      expect.objectContaining({ social: 'instagram', url: 'ph://1' }),
    )
  })

  test('through the module of an app, where the shell has it', async () => {
    await expect(shareFileTo('plimo', file, story)).rejects.toThrow('PlimoShareModule')
    const send = jest.fn((_options, _onError, onDone) => onDone())
    NativeModules['PlimoShareModule'] = { shareSingle: send }
    await shareFileTo('plimo', file, story)
    expect(send.mock.calls[0]?.[0]).toEqual({ url: copy, caption: 'Sea', type: 'image/jpeg' })
  })
})

test('a picture of a view is shared as a copy, which outlives it', async () => {
  open.mockResolvedValue({ success: true, message: '' })
  const picture = await takeSnapshot(new View({}), async () => '')
  expect(await picture.share('page.jpg', 'My month')).toBe('shared')
  picture.release()
  expect(releaseCapture).toHaveBeenCalledWith('/tmp/1.jpg')
  const url = open.mock.lastCall?.[0].url ?? ''
  expect(url).toMatch(/^file:\/\/\/cache\/.*\/page\.jpg$/)
  expect([...mockDisk]).toContain(url)
})
