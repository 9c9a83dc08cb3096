import { readSettings } from '../../backend/settings'
import { createWorld } from '../../backend/world/seed'
import { startService } from './service'

const { ask, list } = startService()

const world = createWorld(readSettings())
const sourceOf = ({ id }: { id: string }) => world.media.get(id)?.source

test('every start gives the same world', () => {
  const again = createWorld(readSettings())
  const names = ({ media }: typeof world) =>
    [...media.values()].map(({ id, title, userId }) => [id, title, userId])
  expect(names(again)).toEqual(names(world))
})

test('what is new takes the place of nothing, also in the long lists for benchmarks', () => {
  const world = createWorld(readSettings({ benchmark: true }))
  const seeded = [world.users, world.media, world.posts, world.comments].flatMap((table) => [
    ...table.keys(),
  ])
  const next = (['user', 'medium', 'post', 'comment'] as const).map((kind) => world.newId(kind))
  expect(next.filter((id) => seeded.includes(id))).toEqual([])
})

test.each([
  '/api/v2/photos/discover',
  '/api/v2/photos/popular',
  '/api/v3/search/photos?query=nature',
  '/api/v3/search/videos?query=nature',
  '/api/v3/search/photos?query=bird&sort=desc',
  '/api/v3/media/10001/similar',
  '/api/v3/users/7/media/popular',
  '/api/v3/users/7/likes',
  '/api/v3/collections/yirmed1/media',
])('no two cuts of one picture stand close in %s', async (path) => {
  const sources = (await list(path)).map(sourceOf)
  const close = sources.filter((source, index) =>
    sources.slice(index + 1, index + 20).includes(source),
  )
  expect(sources.length).toBeGreaterThan(0)
  expect(close).toEqual([])
})

test('each suggested word finds something', async () => {
  const answers = ['b', 'sunr', 'brea', 'picn'].map(async (typed) => {
    const { json } = await ask(`GET /api/v3/search/suggestions/${typed}`)
    const { meta } = (await ask(`GET /api/v3/search/photos?query=${typed}qz`)).json
    return [...json.data.attributes.suggestions, meta.spelling_suggestion]
  })
  const words = (await Promise.all(answers)).flat()
  const found = await Promise.all(words.map((word) => list(`/api/v3/search/photos?query=${word}`)))
  expect(words.length).toBeGreaterThan(8)
  expect(words.filter((_, index) => found[index]?.length === 0)).toEqual([])
})
