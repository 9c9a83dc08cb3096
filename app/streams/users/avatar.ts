import { type Action, ME_AVATAR_REMOVE, ME_AVATAR_UP, ME_FAIL, refreshMe } from '../../core/actions'
import type { AvatarTarget } from '../../core/api'
import { createAsk } from '../../core/requests/ask'
import { accepted, anything } from '../../core/requests/bodies'
import type { Failure } from '../../core/requests/failure'
import { rejoinIfRefused, watchPerson } from '../../core/requests/session'
import { path } from '../../core/requests/template'
import { ofType, type Stream } from '../../core/stream'
import { t } from '../../core/texts/translation'
import { uploader } from '../../platform/uploader'
import { watchForm } from '../screens'

export const API = '/api/v3/me/avatar_upload_url'
export const API_POST = '/api/v3/me/avatar_upload_success'

/** Uploads a picture from the device as the user's new avatar. */
const avatarStream: Stream = (actionStream, store, request) => {
  const { dispatch } = store
  const ask = createAsk(store, request)

  async function onUpload({ payload: [file] }: Action<typeof ME_AVATAR_UP>) {
    if (!file) return
    const isSamePerson = watchPerson(store)
    const tell = watchForm(store)
    const fail = (...error_messages: string[]) =>
      dispatch({ type: ME_FAIL, payload: tell({ error_messages }) })
    const refuse = (failure: Failure) => {
      fail(...failure.texts)
      rejoinIfRefused(store, failure)
    }
    const address = path(`${API}?mime_type=:mime`, { mime: file.mime })
    const target = await ask(address, { read: readTarget }, refuse)
    if (!target) return
    const hasArrived = await uploader(file, target).start()
    // It must not become the picture of the next person.
    if (!isSamePerson()) return
    if (!hasArrived) return fail(t('streams.avatar.upload_fail'))

    const { file_name } = target
    const lose = () => fail(t('streams.avatar.upload_fail_alt'))
    if (!file_name) return lose()
    const options = { method: 'POST', body: { file_name }, read: anything }
    if (await ask(API_POST, options, lose)) dispatch(refreshMe())
  }

  actionStream.pipe(ofType(ME_AVATAR_UP)).subscribe(onUpload)
  actionStream.pipe(ofType(ME_AVATAR_REMOVE)).subscribe(() => dispatch(refreshMe()))
}

function readTarget(body: unknown) {
  const target = accepted<AvatarTarget>(body)
  return target?.upload_url && target.fields ? target : undefined
}

export default avatarStream
