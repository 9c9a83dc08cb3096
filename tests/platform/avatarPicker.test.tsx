/*
 * Runs the avatar picker against a stubbed photo library and an image manipulator that lives in
 * memory. Each test sets what the library returns and what `manipulate` does, then calls
 * `pickAvatar` and checks the answer. The fake pictures carry only a size, and rendered ones are
 * entered in a shared set until released, so the first test also notices a picture left in memory.
 */
import { ImageManipulator } from 'expo-image-manipulator'
import { launchImageLibraryAsync } from 'expo-image-picker'
import { pickAvatar } from '../../app/platform/avatarPicker'

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
}))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: jest.fn() },
}))
jest.spyOn(console, 'warn').mockImplementation(() => {})

const library = jest.mocked(launchImageLibraryAsync)
/**
 * A function and not a ready promise, so no rejection exists unless somebody calls it.
 */
const unused = () => Promise.reject(new Error('Phones crop by themselves.'))

/** The pictures that take up memory. */
const held = new Set<object>()

/** A picture of this size, as the package changes it. */
function work(size: { width: number; height: number }): object {
  const picture = {
    ...size,
    crop: ({ width, height }: typeof size) => work({ width, height }),
    // Only the width is given and the height follows: 6000 by 6000 at width 1000 becomes 1000 by
    // 1000, but 8000 by 6000 would become 1000 by 750.
    resize: ({ width }: typeof size) => work({ width, height: (size.height / size.width) * width }),
    renderAsync: async () => {
      // The rendered picture is a new object, so releasing the one it came from leaves it in
      // `held`.
      const rendered = work(size)
      held.add(rendered)
      return rendered
    },
    release: () => held.delete(picture),
    saveAsync: async ({ format }: { format: string }) => ({ ...size, uri: `file:///1.${format}` }),
  }
  return picture
}

const asset = { uri: 'file:///sea.heic', fileName: 'sea.heic', width: 1, height: 1 }

test.each([
  {
    what: 'a picture that the phone left uncropped',
    size: { width: 8000, height: 6000 },
    side: 1000,
  },
  { what: 'a small one', size: { width: 300, height: 300 }, side: 300 },
])('$what becomes a square JPEG of sensible size', async ({ size, side }) => {
  library.mockResolvedValue({ canceled: false, assets: [asset] })
  // An address starts a picture of the row's size; a picture that was already rendered passes
  // through as it is and keeps its changed size.
  jest
    .mocked(ImageManipulator.manipulate)
    .mockImplementation((source) => Object(typeof source === 'string' ? work(size) : source))
  expect(await pickAvatar(unused)).toEqual({
    path: 'file:///1.jpeg',
    filename: 'avatar.jpg',
    mime: 'image/jpeg',
    width: side,
    height: side,
  })
  expect(held.size).toBe(0)
})

test('a picture that can’t be read has no size, and one that nobody chose isn’t there', async () => {
  library.mockResolvedValue({ canceled: false, assets: [asset] })
  jest.mocked(ImageManipulator.manipulate).mockImplementation(() => {
    throw new Error('Damaged')
  })
  // The asset claims a width of 1, so the 0 can't come from the library's answer.
  expect(await pickAvatar(unused)).toMatchObject({ filename: 'sea.heic', width: 0 })
  library.mockResolvedValue({ canceled: true, assets: null })
  expect(await pickAvatar(unused)).toBeUndefined()
})
