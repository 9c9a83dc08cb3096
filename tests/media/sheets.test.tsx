import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Alert } from 'react-native'
import { Provider } from 'react-redux'
import { MEDIA_LOADED, USER_LOADED } from '../../app/core/actions'
import DownloadButton from '../../app/media/sheets/DownloadButton'
import DownloadSheet from '../../app/media/sheets/DownloadSheet'
import MediaActionSheet from '../../app/media/sheets/MediaActionSheet'
import { playHaptic } from '../../app/platform/haptics'
import { saveFile } from '../../app/platform/savedFiles'
import { shareFile } from '../../app/platform/share'
import { canSaveDownloads } from '../../app/platform/storagePermission'
import { type Answer, startApp } from '../app'
import { flatUser, medium, user } from '../state/samples'

jest.mock('../../app/platform/haptics', () => ({ playHaptic: jest.fn() }))
jest.mock('../../app/platform/savedFiles', () => ({
  saveFile: jest.fn(),
  hasSavedFile: async () => true,
}))
jest.mock('../../app/platform/storagePermission', () => ({
  canSaveDownloads: jest.fn(async () => true),
}))
jest.mock('../../app/platform/storeReview', () => ({ requestReview: async () => {} }))
jest.mock('../../app/platform/share', () => ({ canShare: () => true, shareFile: jest.fn() }))

beforeEach(() => jest.mocked(canSaveDownloads).mockClear())

/** Draws a sheet for the medium "7" of `author`; the user is "1". */
async function open(
  sheet: ReactElement,
  author: string,
  answer: (request: string) => Answer = () => 204,
) {
  const app = startApp({ answer, token: 'a' })
  const payload = medium('7', { user: flatUser(author), width: 4000, height: 3000 })
  app.dispatch({
    type: MEDIA_LOADED,
    payload: { ...payload, meta: { policy: { can_react: true, delete: author === '1' } } },
  })
  app.dispatch({ type: USER_LOADED, id: author, payload: user(author) })
  render(<Provider store={app}>{sheet}</Provider>)
  await app.settle()
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
  return { ...app, press }
}

test.each([
  { author: '1', way: ['Delete'], done: 'Deleted', end: 'Done' },
  { author: '1', way: ['Delete'], done: 'Deleted', end: 'Close' },
  { author: '2', way: ['Report Ada Berg', 'Report'], done: 'Reported', end: 'Done' },
  { author: '2', way: ['Report Ada Berg', 'Report'], done: 'Reported', end: 'Close' },
])(
  '"$done" shows only after the service has agreed, and leads on by "$end"',
  async ({ author, way, done, end }) => {
    const answers = [500, 204]
    const onLeave = jest.fn()
    const sheet = <MediaActionSheet id="7" onClose={() => {}} onLeave={onLeave} />
    const answer = (request: string) => (request.startsWith('GET') ? 404 : (answers.shift() ?? 404))
    const { press, settle } = await open(sheet, author, answer)
    const name = way.at(-1) ?? ''

    for (const step of way) press(step)
    if (way.length > 1) {
      // That was the second tap of a double tap, on a question that nobody has read yet.
      expect(screen.getByRole('button', { name })).not.toBeBusy()
      await settle()
      press(name)
    }
    expect(screen.getByRole('button', { name })).toBeBusy()
    expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled()
    press(name)
    await settle()
    expect(answers).toEqual([204])
    expect(screen.queryByText(done)).toBeNull()

    press(name)
    await settle()
    expect(screen.getByText(done)).toBeTruthy()
    press(end)
    await settle()
    expect(onLeave).toHaveBeenCalledTimes(1)
  },
)

test('a download shows its progress, and only a saved file counts', async () => {
  const { press, settle } = await open(<DownloadSheet id="7" onClose={() => {}} />, '2')
  press('Download photo')
  fireEvent.press(screen.getByText('Medium'))

  jest.mocked(saveFile).mockImplementationOnce(async ({ onProgress }) => {
    onProgress(40)
    await new Promise((resolve) => setTimeout(resolve, 2000))
    throw new Error('no connection')
  })
  press('Download photo')
  await settle()
  expect(screen.getByText('40% downloaded')).toBeTruthy()
  await settle()
  await settle()
  expect(playHaptic).not.toHaveBeenCalled()

  jest.mocked(saveFile).mockResolvedValueOnce('file://7')
  press('Download failed. Try again')
  await settle()
  expect(jest.mocked(saveFile).mock.calls.map(([{ url }]) => url)).toEqual(['d?w=1280', 'd?w=1280'])
  expect(playHaptic).toHaveBeenCalledWith('notificationSuccess')
  expect(screen.getByText('Enjoy your download!')).toBeTruthy()
})

test('a quick download tells how it ended, and can be tried again', async () => {
  const { press, settle } = await open(<DownloadButton id="7" />, '2')
  jest.mocked(saveFile).mockRejectedValueOnce(new Error('no connection'))
  press('Download')
  await settle()
  jest.mocked(saveFile).mockResolvedValueOnce('file://7')
  press('Download failed. Try again')
  await settle()
  expect(screen.getByRole('button', { name: 'Saved' })).toBeTruthy()
})

test('an iPhone asks for its photos when the first one is saved, and a refusal leads to the settings', async () => {
  const dialog = jest.spyOn(Alert, 'alert').mockImplementation()
  const { press, settle } = await open(<DownloadSheet id="7" onClose={() => {}} />, '2')
  expect(canSaveDownloads).not.toHaveBeenCalled()
  jest.mocked(canSaveDownloads).mockResolvedValueOnce(false).mockResolvedValueOnce(false)
  press('Download photo')
  press('Download photo')
  await settle()
  expect(dialog.mock.calls.map(([title]) => title)).toEqual(['Ombrix can’t reach your photos'])
})

test('who chooses no folder for a file meets no failure, and can begin again', async () => {
  const { press, settle } = await open(<DownloadSheet id="7" onClose={() => {}} />, '2')
  press('Download photo')
  jest.mocked(saveFile).mockResolvedValueOnce(undefined)
  press('Download photo')
  await settle()
  expect(screen.getByRole('button', { name: 'Download photo' })).toBeEnabled()
  expect(screen.queryByRole('alert')).toBeNull()
})

test.each([{ isClosed: false }, { isClosed: true }])(
  'a share waits for its file, and is forgotten with the sheet: %j',
  async ({ isClosed }) => {
    jest.mocked(shareFile).mockClear()
    jest.mocked(saveFile).mockResolvedValueOnce('file://7')
    const { press, settle } = await open(<DownloadSheet id="7" onClose={() => {}} />, '2')
    press('Share file')
    if (isClosed) screen.unmount()
    await settle()
    expect(shareFile).toHaveBeenCalledTimes(isClosed ? 0 : 1)
  },
)
