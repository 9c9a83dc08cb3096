/*
 * Tests reading the start of a picked file and uploading it, over a fake file system with a single
 * photo and with `mockUpload` as the network. `mockCache` lists copies by name, which shows that
 * an upload had its copy and that the copy went again. The upload tests set the behaviour of
 * `mockUpload` before `start`, then watch the answer, the progress or the passing time.
 */
import { UploadType } from 'expo-file-system'
import { AppState } from 'react-native'
import { readStart } from '../../app/platform/pickedFiles'
import { uploader } from '../../app/platform/uploader'

// One photo, which belongs to another app.

const mockUpload = jest.fn()
/** What lies in the folders of the cache. */
const mockCache: string[] = []
const mockHandle = { readBytes: jest.fn(), close: jest.fn() }
jest.mock('expo-file-system', () => ({
  FileMode: { ReadOnly: 'r' },
  UploadType: { MULTIPART: 1 },
  Paths: { cache: 'cache' },
  Directory: class {
    create() {}
    delete() {
      // Empties the array in place, since the tests hold the same one. Deleting whichever folder
      // removes all copies.
      mockCache.length = 0
    }
  },
  File: class {
    name: string
    constructor(place: unknown, name = 'sea.jpg') {
      if (typeof place === 'string' && place !== 'file:///photos/sea.jpg')
        throw new Error('The address is not absolute')
      this.name = name
    }
    async copy({ name }: { name: string }) {
      mockCache.push(name)
    }
    upload(...call: unknown[]) {
      // Puts the file's name before the arguments of the call, so the tests can see under which
      // name it was sent.
      return mockUpload(this.name, ...call)
    }
    open(mode = 'rw') {
      // The default is to read and write, so opening the photo without a mode fails.
      if (mode !== 'r') throw new Error('It may not be written')
      return mockHandle
    }
  },
}))

test('a photo is read without leave to write it, and closed also when that fails', async () => {
  mockHandle.readBytes.mockImplementationOnce((length) => new Uint8Array(length))
  expect((await readStart('/photos/sea.jpg', 4)).byteLength).toBe(4)
  mockHandle.readBytes.mockImplementationOnce(() => {
    throw new Error('It was deleted')
  })
  await expect(readStart('file:///photos/sea.jpg', 4)).rejects.toThrow('It was deleted')
  // One close for the read that worked and one for the read that threw.
  expect(mockHandle.close).toHaveBeenCalledTimes(2)
})

test.each([
  { answer: 204, arrived: true, steps: [0, 25, 100] },
  { answer: 403, arrived: false, steps: [0, 25] },
  { answer: 'stopped', arrived: false, steps: [0, 25] },
])('an upload that ends with $answer has arrived: $arrived', async ({ answer, arrived, steps }) => {
  const transfer = uploader(
    { path: '/photos/sea.jpg', mime: 'image/jpeg' },
    { upload_url: 'https://files.test', fields: { key: '7' } },
  )
  mockUpload.mockImplementation(async (_name, _url, { onProgress, signal }) => {
    onProgress({ bytesSent: 1, totalBytes: 4 })
    // The abort comes in the middle of the upload, after 1 of 4 bytes, or 25 percent. If it didn't
    // reach the signal, the fake would answer 204 and the row would fail.
    if (answer === 'stopped') transfer.abort()
    if (signal.aborted) throw new Error('It was aborted')
    return { status: answer === 'stopped' ? 204 : answer }
  })
  const seen: number[] = []
  transfer.uploaded$.subscribe((percent) => seen.push(percent))

  expect(await transfer.start()).toBe(arrived)
  // The 100 comes only with a successful status; a refused or stopped upload stays at 25.
  expect(seen).toEqual(steps)
  expect(mockUpload).toHaveBeenLastCalledWith(
    'sea.jpg',
    'https://files.test',
    expect.objectContaining({
      uploadType: UploadType.MULTIPART,
      parameters: { key: '7' },
      fieldName: 'file',
    }),
  )
})

// Brackets, slashes, backslashes, bars and quotes each become one underscore, while dots and
// spaces stay.
test.each([
  { filename: 'Holiday.jpg', sent: 'Holiday.jpg' },
  { filename: 'beach [edited].jpg', sent: 'beach _edited_.jpg' },
  { filename: '../a\\b|c"d.jpg', sent: '.._a_b_c_d.jpg' },
])('$filename is sent as $sent, from a copy that goes again', async ({ filename, sent }) => {
  // Succeeds only if a copy with the cleaned name lies in the cache at the moment of the upload.
  mockUpload.mockImplementation(async () => ({ status: mockCache.includes(sent) ? 204 : 404 }))
  const picked = { path: '/photos/sea.jpg', filename, mime: 'image/jpeg' }
  const transfer = uploader(picked, { upload_url: 'https://files.test', fields: {} })
  expect(await transfer.start()).toBe(true)
  expect(mockCache).toEqual([])
})

test('uploads are given up when none has moved for a minute, not counting a look elsewhere', async () => {
  jest.useFakeTimers()
  let sign = () => {}
  // This upload never ends by itself; only an abort settles it. `sign` belongs to the upload that
  // began last, so the other one shows no progress at all.
  mockUpload.mockImplementation((_name, _url, { onProgress, signal }) => {
    sign = () => onProgress({ bytesSent: 1, totalBytes: 4 })
    return new Promise((_, reject) => signal.addEventListener('abort', reject))
  })
  // Forgets listeners of earlier tests, so `turnTo` tells only those added from here on.
  const listen = jest.mocked(AppState.addEventListener).mockClear()
  const turnTo = (state: 'active' | 'background') => {
    AppState.currentState = state
    for (const [, listener] of listen.mock.calls) listener(state)
  }
  turnTo('active')
  const ended = jest.fn()
  const picked = { path: '/photos/sea.jpg', mime: 'image/jpeg' }
  for (const _file of ['waits', 'moves'])
    uploader(picked, { upload_url: 'https://files.test', fields: {} }).start().then(ended)

  // The quiet time in the foreground stays below 60 seconds throughout: 50, then a sign of
  // progress, 600 in the background that don't count, 50 more, another sign and again 50.
  await jest.advanceTimersByTimeAsync(50_000)
  turnTo('background')
  sign()
  await jest.advanceTimersByTimeAsync(600_000)
  turnTo('active')
  await jest.advanceTimersByTimeAsync(50_000)
  sign()
  await jest.advanceTimersByTimeAsync(50_000)
  expect(ended).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(10_000)
  // The last 10 seconds make it 60 since the latest sign. Both uploads end together, though one
  // never moved, so progress of one keeps the other alive.
  expect(ended.mock.calls).toEqual([[false], [false]])
})
