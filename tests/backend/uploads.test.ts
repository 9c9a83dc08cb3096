import sharp from 'sharp'
import { MAYA, NEW, startService } from './service'

const { ask, list } = startService()

let now: jest.SpyInstance
beforeEach(() => {
  now = jest.spyOn(Date, 'now')
})
afterEach(() => now.mockRestore())

/** A photo that is stored on its side. Rotated by its EXIF orientation, it is red above green. */
async function sidewaysPhoto() {
  const half = { width: 300, height: 100, channels: 3 } as const
  const green = await sharp({ create: { ...half, background: '#0c0' } })
    .png()
    .toBuffer()
  const upright = await sharp({ create: { ...half, height: 200, background: '#c00' } })
    .composite([{ input: green, top: 100, left: 0 }])
    .png()
    .toBuffer()
  return sharp(upright).rotate(-90).withMetadata({ orientation: 6 }).jpeg().toBuffer()
}

async function send(target: { upload_url: string; fields: Record<string, string> }, file: Buffer) {
  const form = new FormData()
  for (const [name, value] of Object.entries(target.fields)) form.append(name, value)
  form.append('file', new Blob([new Uint8Array(file)]), 'holiday.jpg')
  return (await fetch(target.upload_url, { method: 'POST', body: form })).status
}

test('an upload waits for review and is then seen by all, the right way up', async () => {
  const { json } = await ask('POST /api/v2/uploads/url', MAYA, {
    context: 'ios',
    file_types: ['jpeg'],
  })
  const [target] = json
  const report = {
    media: [
      {
        id: target.medium_id,
        title: 'Flag',
        tags: ['Red', 'green'],
        width: 1,
        height: 1,
        // One takes entries, one has ended, one is for videos.
        challenge_ids: ['402', '411', '406'],
      },
    ],
  }
  const entered = async () => {
    const lists = ['402', '411', '406'].map((id) => list(`/api/v3/challenges/${id}/media`))
    return (await Promise.all(lists)).map((media) => media[0]?.id === target.medium_id)
  }
  const remaining = async () =>
    (await ask('GET /api/v2/me', MAYA)).json.data.meta.policy.media.daily_upload_limit.remaining

  expect((await ask('POST /api/v3/uploads/success', MAYA, report)).status).toBe(422)
  expect(await send({ ...target, fields: { key: 'guessed' } }, await sidewaysPhoto())).toBe(403)
  expect(await send(target, await sidewaysPhoto())).toBe(204)
  expect((await ask('POST /api/v3/uploads/success', NEW, report)).status).toBe(422)
  for (const _ of [1, 2]) {
    expect((await ask('POST /api/v3/uploads/success', MAYA, report)).status).toBe(204)
  }
  expect(await remaining()).toBe(24)

  const [first] = await list('/api/v3/me/media', MAYA)
  expect(first).toMatchObject({
    id: target.medium_id,
    attributes: {
      title: 'Flag',
      tags: ['red', 'green'],
      status: 'uploaded',
      pending: true,
      width: 300,
      height: 200,
      original_filename: 'holiday.jpg',
    },
  })
  const found = () => list('/api/v3/search/photos?query=flag')
  expect([await found(), await entered()]).toEqual([[], [false, false, false]])

  now.mockReturnValue(Date.now() + 21_000)
  expect(await found()).toMatchObject([{ id: target.medium_id, attributes: { pending: false } }])
  expect(await entered()).toEqual([true, false, false])

  const picture = await fetch(first.attributes.image.fixed_width_medium)
  const { data, info } = await sharp(Buffer.from(await picture.arrayBuffer()))
    .raw()
    .toBuffer({ resolveWithObject: true })
  expect([info.width, info.height]).toEqual([300, 200])
  const [red = 0, green = 0] = data
  expect(red).toBeGreaterThan(green)
})

test.each([
  { as: 'full@example.com', reason: 'limit' },
  { as: 'unconfirmed@example.com', reason: 'confirm' },
])('$as gets no target and is told why', async ({ as, reason }) => {
  const { status, json } = await ask('POST /api/v2/uploads/url', as, { file_types: ['jpeg'] })
  expect([status, json.error_messages]).toEqual([422, [expect.stringContaining(reason)]])
})

test('a new avatar has a new address', async () => {
  const avatar = async () => (await ask('GET /api/v2/me', NEW)).json.data.attributes.avatar.medium
  const before = await avatar()
  const { json } = await ask('GET /api/v3/me/avatar_upload_url?mime_type=image/jpeg', NEW)
  await send(json, await sidewaysPhoto())
  const { file_name } = json
  expect((await ask('POST /api/v3/me/avatar_upload_success', NEW, { file_name })).status).toBe(204)
  expect(await avatar()).not.toBe(before)
  expect((await fetch(await avatar())).status).toBe(200)
})
