import type { BlogPost, Id } from '../../app/core/api'
import type { Moment } from './time'

export type ArticleRecord = {
  id: Id
  userId: Id
  title: string
  description: string
  type: BlogPost['attributes']['post_type']
  publishedAt: Moment
  coverId: Id
  /** Markdown, with elements that show media and films. */
  body: string
}
