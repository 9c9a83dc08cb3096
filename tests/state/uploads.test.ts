import { BehaviorSubject } from 'rxjs'
import {
  MEDIA_LOADED,
  MY_MEDIA_LOADED,
  TAGS_ADD,
  TAGS_REMOVE,
  TAGS_SAVE_FAIL,
  TAGS_SAVED,
  TAGS_SAVING,
  UPLOAD_ACCEPT,
  UPLOAD_CANCEL_WAITING,
  UPLOAD_DONE,
  UPLOAD_ERROR,
  UPLOAD_META_CHALLENGE_ADD_ALL,
  UPLOAD_META_TAGS_ADD,
  UPLOAD_META_TAGS_ADD_ALL,
  UPLOAD_META_TAGS_REMOVE,
  UPLOAD_REMOVE,
  UPLOAD_RETRY,
  UPLOADS_READY,
  type UploadStatus,
} from '../../app/core/actions'
import { getAppliedTags } from '../../app/state/uploads/tags'
import { getUploadMeta, getUploadStatus, isUploading } from '../../app/state/uploads/uploads'
import { after, medium, page } from './samples'

const file = (path: string) => ({ path, mime: 'image/jpeg', width: 4000, height: 3000 })
const status = (id: string, name: string): UploadStatus => ({
  id,
  name,
  medium_id: id,
  upload_url: '/upload',
  fields: {},
  uploaded$: new BehaviorSubject(0),
  request: async () => undefined,
})
const accept = (...paths: string[]) => ({ type: UPLOAD_ACCEPT, payload: paths.map(file) }) as const
const ready = (...payload: UploadStatus[]) => ({ type: UPLOADS_READY, payload }) as const

test('files wait for their targets by name, and leave when they get them or are given up', () => {
  const waiting = after([accept('/a/one.jpg', 'C:\\two.jpg', '/b/one.jpg', '/__proto__')])
  expect(waiting.uploads.media).toEqual(['one.jpg', 'two.jpg', 'one.jpg', '__proto__'])

  const some = after([ready(status('8', 'two.jpg'), status('9', '__proto__'))], waiting)
  expect(some.uploads.media).toEqual(['one.jpg', 'one.jpg'])

  const cancelled = after([{ type: UPLOAD_CANCEL_WAITING }], waiting)
  expect(isUploading(cancelled)).toBe(false)
  const sent = after([ready(status('7', 'one.jpg'))], after([accept('one.jpg')], cancelled))
  expect(sent.uploads.media).toEqual([])
  expect(isUploading(sent)).toBe(true)
  const done = { type: UPLOAD_DONE, ids: ['7'], payload: { id: '7', name: 'one.jpg' } } as const
  expect(isUploading(after([done], sent))).toBe(false)
})

test('late news of a removed upload do not bring it back', () => {
  const remove = { type: UPLOAD_REMOVE, ids: ['7'], payload: { id: '7', name: 'a' } } as const
  const error = { type: UPLOAD_ERROR, id: '7', payload: 'Lost' } as const
  const running = after([ready(status('7', 'a')), error])
  expect(getUploadStatus(running, '7')?.error).toBe('Lost')

  const retry = { type: UPLOAD_RETRY, id: '7', payload: status('7', 'a') } as const
  expect(getUploadStatus(after([retry], running), '7')?.error).toBeUndefined()
  expect(isUploading(after([remove, error, retry], running))).toBe(false)
})

test('details are told for one upload or for all under way', () => {
  const state = after([
    ready(status('7', 'a'), status('8', 'b')),
    { type: UPLOAD_META_TAGS_ADD, id: '7', tags: ['sea', 'sky'] },
    { type: UPLOAD_META_TAGS_ADD_ALL, tags: ['sky', 'sun'] },
    { type: UPLOAD_META_TAGS_REMOVE, id: '7', tags: ['sea'] },
    { type: UPLOAD_META_CHALLENGE_ADD_ALL, ids: ['8'], challenges: ['c'] },
  ])
  expect(getUploadMeta(state, '7')).toEqual({
    tags: ['sky', 'sun'],
    location: null,
    challenges: [],
  })
  expect(getUploadMeta(state, '8')).toMatchObject({ tags: ['sky', 'sun'], challenges: ['c'] })
})

test('edited tags stand against what the service still tells, until it has confirmed them', () => {
  const load = [
    { type: MY_MEDIA_LOADED, payload: page([medium('7', { tags: ['old'] })]), meta: {} },
    { type: MEDIA_LOADED, payload: medium('7', { tags: ['old'] }) },
  ] as const
  const saving = { type: TAGS_SAVING, ids: ['7'] } as const
  const tags = (state: ReturnType<typeof after>) => getAppliedTags(state, '7')

  const edited = after([
    ...load,
    { type: TAGS_ADD, ids: ['7'], tags: ['new', 'old'] },
    { type: TAGS_REMOVE, ids: ['7'], tags: ['old'] },
    ...load,
  ])
  expect(tags(edited)).toEqual(['new'])

  const onTheWay = after([saving, ...load], edited)
  expect(onTheWay.tags.unsaved).toEqual([])
  expect(tags(onTheWay)).toEqual(['new'])

  const failed = after([{ type: TAGS_SAVE_FAIL, id: '7' }, ...load], onTheWay)
  expect(failed.tags.unsaved).toEqual(['7'])
  expect(tags(failed)).toEqual(['new'])

  const saved = after([saving, { type: TAGS_SAVED, id: '7' }, ...load], failed)
  expect(tags(saved)).toEqual(['old'])
})
