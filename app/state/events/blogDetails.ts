import { AUTH_OUT, BLOG_INFO_LOAD, BLOG_LOAD, REHYDRATE } from '../../core/actions'
import type { BlogPost, Id } from '../../core/api'
import type { AppState } from '..'
import { type Entities, expireIn, find, noEntities, restore, store } from '../entities'
import { slice, stay } from '../slice'

export type BlogPostRecord = Readonly<BlogPost['attributes']>
export type BlogDetails = Entities<BlogPostRecord>

export const blogDetails = slice<BlogDetails>(noEntities, {
  [BLOG_LOAD]: (state, { payload }) =>
    expireIn(
      store(state, payload.data, ({ attributes }) => attributes),
      12,
    ),
  [BLOG_INFO_LOAD]: (state, { payload }) =>
    store(state, [payload.data], ({ attributes }, held) => ({ ...held, ...attributes })),
  [REHYDRATE]: (state, { payload }) => restore(state, payload.blogDetails),
  [AUTH_OUT]: stay,
})

export const getBlogPostById = (state: AppState, id: Id) => find(state.blogDetails, id)
