import {
  type Action,
  MEDIA_LOADED_MULTI,
  MEDIA_STATS_LOADED_MULTI,
  MONTHLYSTATS_TOPMEDIA_LOAD,
  MY_MEDIA_LOADED,
  USER_LEASTPOPULAR_MEDIA_LOAD,
  USER_MEDIA_LOAD,
  USER_POPULAR_MEDIA_LOAD,
} from '../../core/actions'
import type { Medium, Page } from '../../core/api'
import { createRead } from '../../core/requests/ask'
import { one } from '../../core/requests/bodies'
import { Failure } from '../../core/requests/failure'
import { ofType, type Stream } from '../../core/stream'

export const API = '/api/v3/stats/media'

type Stats = Action<typeof MEDIA_STATS_LOADED_MULTI>['payload']

/** Lists that show views and downloads get them for each page, in one request. */
const mediaStatsStream: Stream = (actionStream, store, request) => {
  const read = createRead(store, request)

  async function onLoad({ payload: { data } }: { payload: Page<Medium> }) {
    if (!data.length) return
    const query = data.map(({ id }) => `ids[]=${encodeURIComponent(id)}`).join('&')
    const answer = await read(`${API}?${query}`, { read: one<Stats> })
    // The list can do without these figures.
    if (answer instanceof Failure) return
    store.dispatch({ type: MEDIA_STATS_LOADED_MULTI, payload: answer.data })
  }

  actionStream
    .pipe(
      ofType(
        MEDIA_LOADED_MULTI,
        MONTHLYSTATS_TOPMEDIA_LOAD,
        MY_MEDIA_LOADED,
        USER_LEASTPOPULAR_MEDIA_LOAD,
        USER_MEDIA_LOAD,
        USER_POPULAR_MEDIA_LOAD,
      ),
    )
    .subscribe(onLoad)
}

export default mediaStatsStream
