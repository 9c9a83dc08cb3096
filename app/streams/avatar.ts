import { type Action, ME_AVATAR_REMOVE, ME_AVATAR_UP, ME_FAIL, refreshMe } from '../core/actions'
import type { AvatarTarget } from '../core/api'
import { Failure } from '../core/failure'
import { ofType, type Stream } from '../core/stream'
import { t } from '../core/translation'
import { uploader } from '../platform/uploader'

export const API = '/api/v3/me/avatar_upload_url'
export const API_POST = '/api/v3/me/avatar_upload_success'

/** Makes a picture from the device the user's new profile picture. */
const avatarStream: Stream = (actionStream, { dispatch }, request) => {
  const fail = (text: string) => dispatch({ type: ME_FAIL, payload: { error_messages: [text] } })

  async function onUpload({ payload: [file] }: Action<typeof ME_AVATAR_UP>) {
    if (!file) return
    const type = encodeURIComponent(file.mime)
    const target = await request.json<AvatarTarget>(`${API}?mime_type=${type}`)
    if (target instanceof Failure) return dispatch({ type: ME_FAIL, payload: target.error })
    if (!(await uploader(file, target).start())) return fail(t('streams.avatar.upload_fail'))

    const body = { file_name: target.file_name }
    const isConfirmed =
      target.file_name &&
      (await request(API_POST, { method: 'POST', body }).then(
        (response) => response.ok,
        () => false, // no connection
      ))
    if (isConfirmed) dispatch(refreshMe())
    else fail(t('streams.avatar.upload_fail_alt'))
  }

  actionStream.pipe(ofType(ME_AVATAR_UP)).subscribe(onUpload)
  actionStream.pipe(ofType(ME_AVATAR_REMOVE)).subscribe(() => dispatch(refreshMe()))
}

export default avatarStream
