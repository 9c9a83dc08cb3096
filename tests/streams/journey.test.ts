import { firstValueFrom, Subject } from 'rxjs'
import sharp from 'sharp'
import {
  type Action,
  type ActionType,
  AUTH_IN,
  MY_MEDIA_LOADED,
  refreshMyMedia,
  UPLOAD_ACCEPT,
  UPLOAD_DONE,
} from '../../app/core/actions'
import { configStream } from '../../app/core/config'
import { createStore } from '../../app/core/store'
import { ofType } from '../../app/core/stream'
import { reducer } from '../../app/state'
import { getMediaById } from '../../app/state/media/media'
import { streamRegistry } from '../../app/streams'
import { MAYA, startService } from '../backend/service'
import { Xhr } from './xhr'

jest.mock('../../app/core/analytics/report', () => ({ report: () => {} }))
Object.assign(globalThis, { XMLHttpRequest: Xhr })

const { ask, list } = startService({ review: 0 })

/** The app of a member, against the real service. */
async function signIn() {
  configStream.next((await ask('GET /remote-config')).json)
  const { rehydrate, ...streams } = streamRegistry
  const actions = new Subject<Action>()
  const store = createStore(reducer, { ...streams, watch: (all) => all.subscribe(actions) })
  await new Promise<void>((onSuccess) =>
    store.dispatch({ type: AUTH_IN, email: MAYA, password: 'secret-word', onSuccess }),
  )
  return {
    ...store,
    /** Dispatches `action`, and resolves with the next action of the type `end`. */
    after: <T extends ActionType>(action: Action, end: T) => {
      const result = firstValueFrom(actions.pipe(ofType(end)))
      store.dispatch(action)
      return result
    },
  }
}

test('a photo goes from a file to a medium that everybody finds', async () => {
  const size = { width: 300, height: 200 }
  const photo = sharp({ create: { ...size, channels: 3, background: '#c96' } }).jpeg()
  const file = {
    ...size,
    path: URL.createObjectURL(new Blob([new Uint8Array(await photo.toBuffer())])),
    filename: 'dunes.jpg',
    mime: 'image/jpeg',
    exif: { '{IPTC}': { ObjectName: 'Quiet dunes', Keywords: ['Desert '] } },
  }

  const app = await signIn()
  const { payload } = await app.after({ type: UPLOAD_ACCEPT, payload: [file] }, UPLOAD_DONE)
  const { id } = payload
  await app.after(refreshMyMedia(), MY_MEDIA_LOADED)
  expect(app.getState().myMedia.pages[1]?.[0]).toBe(id)
  expect(getMediaById(app.getState(), id)).toMatchObject({ title: 'Quiet dunes', ...size })
  expect(await list('/api/v3/search/photos?query=desert')).toContainEqual(
    expect.objectContaining({ id }),
  )
})
