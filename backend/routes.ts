import type { Routes } from './call'
import { blog } from './calls/blog'
import { challenges } from './calls/challenges'
import { collections } from './calls/collections'
import { me } from './calls/me'
import { media } from './calls/media'
import { meetups } from './calls/meetups'
import { notifications } from './calls/notifications'
import { posts } from './calls/posts'
import { search } from './calls/search'
import { signIn } from './calls/signIn'
import { stats } from './calls/stats'
import { tags } from './calls/tags'
import { uploads } from './calls/uploads'
import { users } from './calls/users'
import { control } from './control/control'
import { files } from './files/files'
import { uploadTargets } from './files/uploads'
import { drawings } from './outside/drawings'
import { pages } from './outside/pages'
import { placeSearch } from './outside/places'
import { remoteConfig } from './outside/remoteConfig'

/** Every address that the service answers. A new resource adds its table here. */
export const routes: Routes = {
  ...signIn,
  ...me,
  ...users,
  ...stats,
  ...media,
  ...search,
  ...uploads,
  ...tags,
  ...collections,
  ...posts,
  ...notifications,
  ...challenges,
  ...blog,
  ...meetups,

  ...files,
  ...uploadTargets,
  ...remoteConfig,
  ...placeSearch,
  ...drawings,
  ...pages,
  ...control,
}
