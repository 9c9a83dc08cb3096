import { myMedia } from '../core/actions'
import { mapForScrollLoad } from '../state/lists/connectList'

/** The uploads of the signed-in user. */
export const connectMyMedia = mapForScrollLoad('myMedia', myMedia)
