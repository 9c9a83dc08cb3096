import type { BlogPost } from '../api'
import { listGetter, recordGetter } from './requests'
import type {
  DetailResult,
  Keyed,
  ListFailure,
  ListRequest,
  ListResult,
  RecordFailure,
  RecordRequest,
  Redirect,
} from './shapes'

export const BLOG_GET = '@@blog/get'
export const BLOG_FAIL = '@@blog/fail'
export const BLOG_LOAD = '@@blog/load'
export const BLOG_INFO_GET = '@@blog/info/get'
export const BLOG_INFO_FAIL = '@@blog/info/fail'
export const BLOG_INFO_LOAD = '@@blog/info/load'
export const BLOG_PAGE_GET = '@@blog/page/get'
export const BLOG_PAGE_FAIL = '@@blog/page/fail'
export const BLOG_PAGE_LOAD = '@@blog/page/load'

export interface BlogActions {
  /** Only the gallery sends it. */
  [BLOG_GET]: ListRequest
  [BLOG_FAIL]: ListFailure
  [BLOG_LOAD]: ListResult<BlogPost>
  [BLOG_INFO_GET]: Keyed
  [BLOG_INFO_FAIL]: RecordFailure
  [BLOG_INFO_LOAD]: DetailResult<BlogPost>
  /** Everything that the page of a post shows. */
  [BLOG_PAGE_GET]: RecordRequest
  [BLOG_PAGE_FAIL]: Keyed & Redirect
  [BLOG_PAGE_LOAD]: Keyed
}

export const getBlogs = listGetter(BLOG_GET)
export const getBlogPage = recordGetter(BLOG_PAGE_GET)
