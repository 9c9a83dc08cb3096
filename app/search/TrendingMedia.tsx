import { DefaultMediaGrid } from '../media/grids'
import { connectCuratedMedia } from './curatedMedia'

/** What the editors chose. */
export const TrendingMedia = connectCuratedMedia(DefaultMediaGrid)
