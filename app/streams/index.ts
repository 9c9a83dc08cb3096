import auth from '../core/auth'
import type { Stream } from '../core/stream'
import curatedMedia from './curatedMedia'
import follows from './follows'
import home from './home'
import likes from './likes'
import lists from './lists'
import me from './me'

/** Everything that listens to the actions from the start, in the order of subscription. */
export const streamRegistry = {
  auth,
  curatedMedia,
  follows,
  home,
  likes,
  lists,
  me,
} satisfies Readonly<Record<string, Stream>>
