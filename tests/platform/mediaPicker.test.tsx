/*
 * Drives `pickMedia` through a stubbed photo library under fake timers, and checks the files, the
 * failures and the moment of the answer. Most of it goes through `pick`, which starts the picker,
 * moves the clock on by a second and returns the outcome, with an error turned into a word. The
 * last test calls `pickMedia` directly, because there it matters when the answer comes.
 */
import { launchImageLibraryAsync } from 'expo-image-picker'
import { Platform } from 'react-native'
import { pickMedia } from '../../app/platform/mediaPicker'

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: (path: string) => ({
      async renderAsync() {
        // The path steers the fake: an address with `broken` in it fails while rendering, after
        // `manipulate` itself has succeeded.
        if (path.includes('broken')) throw new Error('There is no decoder')
        // The sides are swapped compared with the asset's 4000 by 3000, so a test can tell whether
        // a size was taken from the saved JPEG or from the library.
        const saveAsync = async () => ({ uri: `${path}.jpg`, width: 3000, height: 4000 })
        return { saveAsync, release() {} }
      },
      release() {},
    }),
  },
}))

const library = jest.mocked(launchImageLibraryAsync)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.restoreAllMocks())

/** Resolves once the picker has gone. */
async function pick(options: Parameters<typeof pickMedia>[0]) {
  // The handler is attached before the clock moves, so a rejection on the way is never left
  // unhandled.
  const picked = pickMedia(options).catch(() => 'thrown')
  // Fake timers stand still by themselves; without this step, an answer that waits for a timer
  // would never come.
  await jest.advanceTimersByTimeAsync(1000)
  return picked
}

const size = { width: 4000, height: 3000 }
const uri = 'file:///cache/1'

// Without a `mimeType` the kind decides: an image counts as JPEG, a video as MP4. A size of -1
// comes out as 0, and so does that of a photo whose conversion fails, although the library gave
// one.
test.each([
  {
    what: 'a photo',
    asset: {
      ...size,
      uri,
      type: 'image',
      mimeType: 'image/webp',
      fileName: 'sea.webp',
      fileSize: 9,
    },
    file: { ...size, path: uri, mime: 'image/webp', filename: 'sea.webp', size: 9 },
  },
  {
    what: 'a photo that only phones can read, as a JPEG that stands upright',
    asset: { ...size, uri, type: 'image', mimeType: 'image/heic', fileName: 'sea.heic' },
    file: {
      path: `${uri}.jpg`,
      mime: 'image/jpeg',
      filename: 'sea.jpg',
      width: 3000,
      height: 4000,
    },
  },
  {
    what: 'one that not even the phone can read',
    asset: { ...size, uri: 'file:///broken', type: 'image', mimeType: 'image/x-adobe-dng' },
    file: { path: 'file:///broken', mime: 'image/x-adobe-dng', width: 0, height: 0 },
  },
  {
    what: 'a video of which the system knows little',
    asset: { ...size, uri, type: 'video', fileName: null },
    file: { ...size, path: uri, mime: 'video/mp4' },
  },
  {
    what: 'a photo that the phone can’t read',
    asset: { uri, type: 'image', width: -1, height: -1 },
    file: { path: uri, mime: 'image/jpeg', width: 0, height: 0 },
  },
] as const)('the phone’s picker gives $what', async ({ asset, file }) => {
  library.mockResolvedValue({ canceled: false, assets: [asset] })
  // `toEqual` treats an undefined property like a missing one, so the rows leave out names and
  // sizes in bytes that aren't known.
  expect(await pick({ kind: 'photo', limit: 3 })).toEqual([file])
  expect(library).toHaveBeenLastCalledWith(
    expect.objectContaining({ mediaTypes: ['images'], selectionLimit: 3, quality: 1 }),
  )
})

test('a phone that refuses to offer more than 100 files is asked for no more', async () => {
  library.mockResolvedValue({ canceled: true, assets: null })
  await pick({ kind: 'any', limit: 250 })
  // The 250 is cut to 100, while the 3 of the test above goes through unchanged.
  expect(library).toHaveBeenLastCalledWith(expect.objectContaining({ selectionLimit: 100 }))
})

test('who changes their mind has picked nothing', async () => {
  library.mockResolvedValue({ canceled: true, assets: null })
  expect(await pick({ kind: 'any', limit: 3 })).toEqual([])
})

// A missing permission is an ordinary result that callers can compare; the other code stays an
// error, which `pick` turns into `thrown`.
test.each([
  { code: 'ERR_MISSING_LIBRARY_PERMISSION', result: 'denied' },
  { code: 'ERR_FAILED_TO_READ_FILE', result: 'thrown' },
])('the picker fails with $code: $result', async ({ code, result }) => {
  library.mockRejectedValue(Object.assign(new Error(), { code }))
  expect(await pick({ kind: 'any', limit: 3 })).toBe(result)
})

test.each([
  { OS: 'ios', outcome: 'cancelled', isEarly: false },
  { OS: 'ios', outcome: 'failed', isEarly: false },
  { OS: 'android', outcome: 'cancelled', isEarly: true },
] as const)('a picker on $OS that was $outcome answers at once: $isEarly', async (row) => {
  jest.replaceProperty(Platform, 'OS', row.OS)
  if (row.outcome === 'failed') library.mockRejectedValue(new Error())
  else library.mockResolvedValue({ canceled: true, assets: null })
  const onAnswer = jest.fn()
  // One function takes both outcomes, so a failure counts as an answer too.
  pickMedia({ kind: 'any', limit: 3 }).then(onAnswer, onAnswer)
  // What closes a sheet now would close the picker of an iPhone.
  await jest.advanceTimersByTimeAsync(0)
  // Moving the clock by 0 settles promises but no later timer: the rows for iOS are still waiting,
  // the one for Android has its answer.
  expect(onAnswer).toHaveBeenCalledTimes(row.isEarly ? 1 : 0)
  await jest.advanceTimersByTimeAsync(1000)
  expect(onAnswer).toHaveBeenCalledTimes(1)
})
