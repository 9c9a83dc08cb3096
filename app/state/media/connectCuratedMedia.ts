import { curatedMedia } from '../../core/actions'
import { mapForScrollLoad } from '../lists/connectList'

/** The media that the editors chose, for a list that goes on while it is scrolled. */
export const connectCuratedMedia = mapForScrollLoad('curatedMedia', curatedMedia)
