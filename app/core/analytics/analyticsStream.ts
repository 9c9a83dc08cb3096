import { whenIdle } from '../../platform/idle'
import {
  type Action,
  BACK,
  COME_BACK,
  MEDIA_DOWNLOAD,
  NAVIGATE,
  SET_PARAMS,
  UPLOAD_DONE,
  UPLOAD_FAIL,
} from '../actions'
import { getActiveRoute } from '../navigation/state'
import { ofType, type Stream } from '../stream'
import { eventName, LOGGED_ACTION_TYPES } from './events'
import { logEngagement, logToFirebase, trackScreen } from './track'

/** Reports what the actions show: some of them by name, each screen, downloads and uploads. */
const analyticsStream: Stream = (actionStream, { getState }) => {
  const onEvent = (action: Action<(typeof LOGGED_ACTION_TYPES)[number]>) =>
    whenIdle(() => logToFirebase(eventName(action.type), getParams(action)))

  let isDue = false
  /** Opening one screen may take several actions, but is reported once. */
  function onNavigation() {
    if (isDue) return
    isDue = true
    // By then the state has the new screen.
    whenIdle(() => {
      isDue = false
      const { routeName, params } = getActiveRoute(getState().nav)
      trackScreen(routeName, params)
    })
  }

  const onDownload = () => logEngagement('user_photo_download')
  const onUpload = ({ payload }: Action<typeof UPLOAD_DONE>) =>
    logEngagement('user_photo_upload', { photoCount: 1, challenge: payload.challenge_id ?? null })

  actionStream.pipe(ofType(...LOGGED_ACTION_TYPES)).subscribe(onEvent)
  actionStream.pipe(ofType(BACK, COME_BACK, NAVIGATE, SET_PARAMS)).subscribe(onNavigation)
  actionStream.pipe(ofType(MEDIA_DOWNLOAD)).subscribe(onDownload)
  actionStream.pipe(ofType(UPLOAD_DONE)).subscribe(onUpload)
}

/** Other actions may carry private data, such as passwords. */
const getParams = (action: Action) =>
  action.type === UPLOAD_FAIL && 'meta' in action ? action.meta : undefined

export default analyticsStream
