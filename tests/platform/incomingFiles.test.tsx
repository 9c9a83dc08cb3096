/*
 * Feeds made-up shares from other apps to `onIncomingFiles` and checks which files it hands on.
 * The fakes share one set of addresses as their disk: `share` puts the copied file there, a move
 * changes its address, and clearing the payloads deletes the copy. A file can therefore be kept
 * only if it is moved before the payloads are cleared.
 */
import { getResolvedSharedPayloadsAsync } from 'expo-sharing'
import { Image, Linking, Platform } from 'react-native'
import { type IncomingFile, onIncomingFiles } from '../../app/platform/incomingFiles'

// What the sharing package reads for us, and the disk that it lies on.

const mockDisk = new Set<string>()
jest.mock('expo-crypto', () => ({ randomUUID: () => 'u' }))
jest.mock('expo-file-system', () => {
  class Entry {
    readonly uri: string
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/')
    }
    exists = false
    create() {}
    async move(to: Entry) {
      // `delete` tells whether the address was there, so one call both checks for the file and
      // takes it away.
      if (!mockDisk.delete(this.uri)) throw new Error('There is no such file')
      mockDisk.add(to.uri)
    }
  }
  return { File: Entry, Directory: Entry, Paths: { cache: 'file:///cache' } }
})
jest.mock('expo-sharing', () => ({
  getSharedPayloads: () => [{}],
  getResolvedSharedPayloadsAsync: jest.fn(),
  clearSharedPayloads: () => mockDisk.delete('file:///copy/sea.jpg'),
}))
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    // The listener hears that the video is ready while it is being added, so nothing has to be
    // played before the thumbnail is made.
    addListener: (_: string, tell: (news: object) => void) => tell({ status: 'readyToPlay' }),
    generateThumbnailsAsync: async () => [{ width: 1080, height: 1920 }],
    release() {},
  }),
}))

const payload = {
  value: 'content://media/external/1',
  contentUri: 'file:/copy/sea.jpg',
  contentMimeType: 'image/jpeg',
  originalName: 'sea.jpg',
}

/** Returns the files that the app gets for these payloads. */
async function share(payloads: unknown): Promise<readonly IncomingFile[]> {
  mockDisk.clear()
  // The payload writes this address with one slash after `file:`, the disk with three. A move
  // finds the file only under the second spelling.
  mockDisk.add('file:///copy/sea.jpg')
  jest.mocked(getResolvedSharedPayloadsAsync).mockResolvedValue(payloads as never)
  jest.spyOn(Image, 'getSize').mockResolvedValue({ width: 4000, height: 3000 } as never)
  // The promise takes the first list that arrives; later calls of `resolve` have no effect.
  return new Promise((resolve) => onIncomingFiles(resolve))
}

const kept = { filename: 'sea.jpg', path: 'file:///cache/incoming/u/file.jpg' }
/**
 * A refused file still arrives as an entry, with an empty path and no size, so the list has one
 * item in these rows.
 */
const refused = { path: '', width: 0, height: 0 }

test.each<[string, object, object]>([
  ['a photo', {}, { ...kept, mime: 'image/jpeg', width: 4000, height: 3000 }],
  [
    'a video',
    { contentMimeType: 'video/mp4' },
    { ...kept, mime: 'video/mp4', width: 1080, height: 1920 },
  ],
  ['a document', { contentMimeType: 'text/plain' }, { ...refused, mime: 'text/plain' }],
  ['something without a type', { contentMimeType: null }, { ...refused, mime: '' }],
  ['a copy that has failed', { contentUri: 'file:/copy/gone.jpg' }, refused],
  ['the address of a photo', { contentUri: 'https://photos.test/sea.jpg' }, refused],
])('another app shares %s', async (_, fields, file) => {
  expect(await share([{ ...payload, ...fields }])).toEqual([expect.objectContaining(file)])
})

// Only `value` differs between the rows; the readable copy is the same, so the address alone
// decides. A number before `@` is a user of the phone and `%2E` is an encoded dot, so the last two
// rows name the same provider as the one before them. Unlike a refused file above, such an entry
// is left out of the list altogether.
test.each([
  { value: 'content://media/external/1', isTaken: true },
  { value: 'content://10@media/external/1', isTaken: true },
  { value: 'file:///data/data/org.ombrix.app/databases/secrets', isTaken: false },
  { value: 'content://org.ombrix.app.SharingFileProvider/secrets', isTaken: false },
  { value: 'content://0@org.ombrix.app.SharingFileProvider/secrets', isTaken: false },
  { value: 'content://org%2Eombrix.app.SharingFileProvider/secrets', isTaken: false },
])('on Android, a sender names $value: taken $isTaken', async ({ value, isTaken }) => {
  jest.replaceProperty(Platform, 'OS', 'android')
  expect(await share([{ ...payload, value }])).toHaveLength(isTaken ? 1 : 0)
  // Puts `Platform.OS` back for the tests that follow.
  jest.restoreAllMocks()
})

test('a share that can’t be read is empty', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  expect(await share('no list')).toEqual([])
  expect(warn).toHaveBeenCalled()
})

test('the second share is heard too, until nobody listens', async () => {
  const heard: unknown[] = []
  let open = () => {}
  const remove = jest.fn()
  // Keeps the listener, so that `open` can play the arrival of a second share, and returns a
  // subscription whose removal can be observed.
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    open = () => listener({ url: 'ombrixwidget://expo-sharing' })
    return { remove } as never
  })
  jest.mocked(getResolvedSharedPayloadsAsync).mockResolvedValue([])
  const end = onIncomingFiles((files) => heard.push(files))
  open()
  // Lets the pending promises settle first. The two empty lists are the one read at the start and
  // the one read after `open`.
  await new Promise(setImmediate)
  expect(heard).toEqual([[], []])
  end()
  expect(remove).toHaveBeenCalled()
})
