import analytics from '../core/analytics/analyticsStream'
import auth from '../core/auth'
import log from '../core/log'
import navigation from '../core/navigation/navigationStream'
import { rehydrateStream as rehydrate } from '../core/rehydrate'
import type { Stream } from '../core/stream'
import curatedMedia from './curatedMedia'
import follows from './follows'
import home from './home'
import likes from './likes'
import lists from './lists'
import me from './me'

/** Everything that listens to the actions from the start, in the order of subscription. */
export const streamRegistry = {
  log,
  analytics,
  auth,
  curatedMedia,
  follows,
  home,
  likes,
  lists,
  me,
  navigation,
  rehydrate,
} satisfies Readonly<Record<string, Stream>>
