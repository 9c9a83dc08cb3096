import { UploadType } from 'expo-file-system'
import { readStart } from '../../app/platform/pickedFiles'
import { uploader } from '../../app/platform/uploader'

// One photo, which belongs to another app.

const mockUpload = jest.fn()
const mockHandle = { readBytes: jest.fn(), close: jest.fn() }
jest.mock('expo-file-system', () => ({
  FileMode: { ReadOnly: 'r' },
  UploadType: { MULTIPART: 1 },
  File: class {
    upload = mockUpload
    constructor(uri: string) {
      if (uri !== 'file:///photos/sea.jpg') throw new Error('The address is not absolute')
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
  mockUpload.mockImplementation(async (_, { onProgress, signal }) => {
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
    'https://files.test',
    expect.objectContaining({
      uploadType: UploadType.MULTIPART,
      parameters: { key: '7' },
      fieldName: 'file',
    }),
  )
})
