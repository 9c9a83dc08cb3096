import { AUTH_OK, AUTH_OUT, AUTH_UPDATE, FLUSH } from '../../core/actions'
import type { Id } from '../../core/api'
import type { StoreHandle } from '../../core/store'
import { type ActionStream, ofType } from '../../core/stream'

/**
 * For work that outlasts a session: it belongs to whoever is signed in, or was last. `onOther` is called just before
 * somebody else takes over. Returns a function that gives the owner's id.
 */
export function watchOwner(
  actionStream: ActionStream,
  { getState }: Pick<StoreHandle, 'getState'>,
  onOther: () => void,
) {
  let last: Id | undefined
  const getOwner = () => getState().auth?.id ?? last

  actionStream.pipe(ofType(AUTH_OUT, FLUSH)).subscribe(() => {
    last = getOwner()
  })
  actionStream.pipe(ofType(AUTH_OK, AUTH_UPDATE)).subscribe(({ auth }) => {
    const owner = getOwner()
    if (owner && owner !== auth.id) onOther()
  })
  return getOwner
}
