import { logToSnowplow } from '../../app/core/analytics/track'
import { checkSharedFiles } from '../../app/uploads/checkSharedFiles'

jest.mock('../../app/core/analytics/track', () => ({ logToSnowplow: jest.fn() }))

const photo = 'image/jpeg'
const video = 'video/mp4'

test.each([
  { mime: video, size: [1920, 1080], mode: 'any', validFileType: true, approved: true },
  { mime: video, size: [1000, 1000], mode: 'any', validFileType: true, reason: 'min_resolution' },
  { mime: photo, size: [2000, 2001], mode: 'photo', validFileType: true, approved: true },
  { mime: photo, size: [2000, 2000], mode: 'any', validFileType: true, reason: 'min_resolution' },
  { mime: photo, size: [0, 0], mode: 'any', validFileType: true, reason: 'min_resolution' },
  { mime: video, size: [1920, 1080], mode: 'photo', validFileType: false },
  { mime: photo, size: [4000, 3000], mode: 'video', validFileType: false },
  { mime: photo, size: [4000, 3000], mode: 'none', validFileType: false },
  {
    mime: 'application/pdf',
    size: [0, 0],
    mode: 'any',
    validFileType: true,
    reason: 'unsupport_file_type',
  },
  { mime: '', size: [0, 0], mode: 'any', validFileType: true, reason: 'unsupport_file_type' },
] as const)('"$mime" of $size, shared in mode "$mode"', ({ mime, size, mode, ...row }) => {
  jest.mocked(logToSnowplow).mockClear()
  const [width, height] = size
  const [shared] = checkSharedFiles([{ path: 'file:///1', mime, width, height }], mode)
  expect(shared).toMatchObject({
    url: 'file:///1',
    approved: 'approved' in row,
    validFileType: row.validFileType,
  })
  const reasons = jest.mocked(logToSnowplow).mock.calls.map(([{ action }]) => action)
  expect(reasons).toEqual('reason' in row ? [row.reason] : [])
})
