import {
  ALERT_ERROR,
  CURATED_MEDIA_FAIL,
  CURATED_MEDIA_GET,
  CURATED_MEDIA_LOAD,
} from '../../core/actions'
import type { Feed, Medium } from '../../core/api'
import { getServerEditEnabled } from '../../core/config'
import { many } from '../../core/requests/bodies'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { createListStream } from '../listStream'

export const API = '/api/v2/feed'

/** The feed that the editors choose. Its pages follow one another by cursors, which are times. */
const curatedMediaStream: Stream = (actionStream, store, request) => {
  const getOrder = () => store.getState().curatedMedia.order

  /** A page that is newer than all held ones begins the list anew, and so does a first page that has changed. */
  function isReset(asked: string | undefined, received: string | undefined) {
    const order = getOrder()
    const [first] = order
    if (!first) return false
    if (asked) return Date.parse(asked) > Date.parse(first)
    return !!received && !order.includes(received)
  }

  const loadPages = createListStream({
    get: CURATED_MEDIA_GET,
    read: many<Medium, Feed<Medium>>,
    getPath: ({ cursor }) => (cursor ? path(`${API}?seed=:cursor`, { cursor }) : API),
    isHeld: (_, { cursor }) => {
      const order = getOrder()
      return cursor ? order.slice(0, -1).includes(cursor) : order.length > 0
    },
    isAskedAnew: () => true,
    onLoad: (payload, { cursor }) => ({
      type: CURATED_MEDIA_LOAD,
      payload,
      meta: { reset: isReset(cursor, payload.pagination?.cursor), after: cursor },
    }),
    onFail: (failure, { meta }) => ({ type: CURATED_MEDIA_FAIL, ...failure, meta }),
  })
  loadPages(actionStream, store, request)

  /** Tells people who have typed the address of another server that it doesn't answer. */
  function onFail() {
    if (!getServerEditEnabled() || !store.getState().settings.customServerUrl) return
    const payload = ['There was a problem connecting to the server.']
    store.dispatch({ type: ALERT_ERROR, section: 'global', payload })
  }
  actionStream.pipe(ofType(CURATED_MEDIA_FAIL)).subscribe(onFail)
}

export default curatedMediaStream
