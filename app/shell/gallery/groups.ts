import { articles } from './articles'
import { buttons } from './buttons'
import { challenges } from './challenges'
import { collections } from './collections'
import { comments } from './comments'
import { figures } from './figures'
import { forms } from './forms'
import { grids } from './grids'
import type { Group } from './group'
import { headers } from './headers'
import { joining } from './joining'
import { loading } from './loading'
import { look } from './look'
import { media } from './media'
import { meetups } from './meetups'
import { menus } from './menus'
import { notices } from './notices'
import { notifications } from './notifications'
import { posts } from './posts'
import { progress } from './progress'
import { scrolling } from './scrolling'
import { search } from './search'
import { sheets } from './sheets'
import { slides } from './slides'
import { tabs } from './tabs'
import { texts } from './texts'
import { uploadPieces } from './uploadPieces'
import { uploads } from './uploads'

/** In the order of the page. */
export const groups: readonly Group[] = [
  ...look,
  buttons,
  ...forms,
  joining,
  menus,
  sheets,
  notices,
  notifications,
  progress,
  loading,
  texts,
  headers,
  tabs,
  ...scrolling,
  search,
  ...media,
  grids,
  uploads,
  uploadPieces,
  posts,
  challenges,
  articles,
  ...meetups,
  ...collections,
  comments,
  figures,
  slides,
]
