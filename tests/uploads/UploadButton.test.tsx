import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Alert } from 'react-native'
import type { PickedFile, SharedFile } from '../../app/core/actions'
import { type PickedMedia, pickMedia } from '../../app/platform/mediaPicker'
import { UploadButton } from '../../app/uploads/UploadButton'

jest.mock('../../app/platform/mediaPicker', () => ({ pickMedia: jest.fn() }))
jest.mock('../../app/core/analytics/track', () => ({ logToSnowplow() {}, trackEvent() {} }))

const meta = { challenge_id: '401' }
const TOO_SMALL =
  'Error: Uploads must be at least 4 megapixels in size. This media will not be published.'

const photo = (name: string, width = 4000, height = 1000): PickedFile => ({
  path: `file:///${name}`,
  filename: name,
  mime: 'image/jpeg',
  width,
  height,
})
const video = { ...photo('sea.mp4', 640, 360), mime: 'video/mp4' }

/** Presses the button. Returns the actions and the callbacks that follow, in their order. */
async function press(
  picked: readonly PickedMedia[] | 'denied' | Error,
  props: Partial<ComponentProps<typeof UploadButton>> = {},
) {
  const heard: unknown[][] = []
  const hear =
    (name: string) =>
    (...values: unknown[]) =>
      heard.push([name, ...values]) as never
  jest.mocked(pickMedia).mockReset()
  if (picked instanceof Error) jest.mocked(pickMedia).mockRejectedValue(picked)
  else jest.mocked(pickMedia).mockResolvedValue(picked)

  render(
    <UploadButton
      title="Upload"
      meta={meta}
      isSignedIn
      pendingUploads={[]}
      uploadLimits={{}}
      clearRefusals={hear('clear')}
      acceptFiles={hear('upload')}
      rejectFile={hear('refuse')}
      removePendingUploads={hear('empty')}
      signInPrompt={hear('join')}
      onFailure={hear('failure')}
      onAccept={hear('accept')}
      onReject={hear('reject')}
      onComplete={hear('complete')}
      {...props}
    />,
  )
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Upload' })))
  return heard
}

const small = photo('small.jpg', 3_999_999, 1)
const text = { ...photo('notes.jpg', 0, 0) }
const sea = photo('sea.jpg')

test.each<[string, readonly PickedFile[], unknown[][]]>([
  ['nothing', [], [['complete']]],
  [
    'two photos that are too small, and one that is not',
    [small, small, sea],
    [
      ['clear'],
      ['refuse', TOO_SMALL, small.path],
      ['reject'],
      ['refuse', TOO_SMALL, small.path],
      ['upload', [sea], meta],
      ['accept', { uploadCount: 1 }],
      ['complete'],
    ],
  ],
  [
    'a text that is called a photo',
    [text],
    [['clear'], ['refuse', 'Invalid file: notes.jpg', undefined], ['reject'], ['complete']],
  ],
  [
    'a small video',
    [video],
    [['clear'], ['upload', [video], meta], ['accept', { uploadCount: 1 }], ['complete']],
  ],
])('someone picks %s', async (_, picked, heard) => {
  expect(await press(picked)).toEqual(heard)
})

test('a pick above the limit loses what is too much, and no room to bad files', async () => {
  const heard = await press([text, sea, video, photo('late.jpg')], {
    uploadLimits: { max: 10, remaining: 2 },
  })
  expect(pickMedia).toHaveBeenCalledWith({ kind: 'any', limit: 2 })
  expect(heard).toContainEqual(['upload', [sea, video], meta])
  expect(heard).toContainEqual([
    'refuse',
    expect.stringMatching(/late\.jpg.* 2 /),
    'file:///late.jpg',
  ])
})

test('a visitor is asked to join, with the challenge in mind', async () => {
  expect(await press([sea], { isSignedIn: false })).toEqual([['join', meta]])
})

test.each([
  { reason: 'denied' as const, settings: 1, heard: [['complete']] },
  { reason: new Error('No space is left'), settings: 0, heard: [['failure'], ['complete']] },
])('the picker fails: $reason', async ({ reason, settings, heard }) => {
  const alert = jest.spyOn(Alert, 'alert').mockReset()
  expect(await press(reason)).toEqual(heard)
  expect(alert).toHaveBeenCalledTimes(settings)
})

describe('what other apps have shared comes before the picker', () => {
  const share = (name: string, approved: boolean): SharedFile => ({
    url: `file:///${name}`,
    mimeType: 'video/mp4',
    width: 1920,
    height: 1080,
    approved,
    validFileType: approved,
  })

  test.each([
    { pendingUploads: [share('1', false)], heard: [['empty']] },
    {
      pendingUploads: [share('1', false), share('2', true)],
      heard: [
        ['empty'],
        ['clear'],
        ['upload', [expect.objectContaining({ path: 'file:///2', mime: 'video/mp4' })], meta],
        ['accept', { uploadCount: 1 }],
        ['complete'],
      ],
    },
  ])('and only what is approved is taken', async ({ pendingUploads, heard }) => {
    expect(await press([sea], { pendingUploads })).toEqual(heard)
    expect(pickMedia).not.toHaveBeenCalled()
  })
})
