import { getMyCollections } from '../core/actions'
import { mapForScrollLoad } from '../state/lists/connectList'

/** The signed-in user's collections. */
export const connectMyCollections = mapForScrollLoad('myCollections', getMyCollections)
