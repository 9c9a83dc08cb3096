import { UploadType } from 'expo-file-system'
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
      return mockUpload(this.name, ...call)
    }
    open(mode = 'rw') {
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
    if (answer === 'stopped') transfer.abort()
    if (signal.aborted) throw new Error('It was aborted')
    return { status: answer === 'stopped' ? 204 : answer }
  })
  const seen: number[] = []
  transfer.uploaded$.subscribe((percent) => seen.push(percent))

  expect(await transfer.start()).toBe(arrived)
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

test('a photo is sent under the name that it had for the user, from a copy that goes again', async () => {
  mockUpload.mockImplementation(async (name) => ({ status: mockCache.includes(name) ? 204 : 404 }))
  const picked = { path: '/photos/sea.jpg', filename: 'Holiday.jpg', mime: 'image/jpeg' }
  const transfer = uploader(picked, { upload_url: 'https://files.test', fields: {} })
  expect(await transfer.start()).toBe(true)
  expect(mockCache).toEqual([])
})
