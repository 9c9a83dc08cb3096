import analytics from '../core/analytics/analyticsStream'
import auth from '../core/auth'
import log from '../core/log'
import navigation from '../core/navigation/navigationStream'
import { rehydrateStream as rehydrate } from '../core/rehydrate'
import type { Stream } from '../core/stream'
import alerts from './alerts'
import avatar from './avatar'
import curatedMedia from './curatedMedia'
import downloads from './downloads'
import follows from './follows'
import home from './home'
import likes from './likes'
import lists from './lists'
import me from './me'
import media from './media'
import reactions from './reactions'
import sharing from './sharing'
import tags from './tags'
import uploads from './uploads'

/** Everything that listens to the actions from the start, in the order of subscription. */
export const streamRegistry = {
  log,
  analytics,
  auth,
  alerts,
  avatar,
  curatedMedia,
  downloads,
  follows,
  home,
  likes,
  lists,
  me,
  media,
  navigation,
  reactions,
  rehydrate,
  sharing,
  tags,
  uploads,
} satisfies Readonly<Record<string, Stream>>
