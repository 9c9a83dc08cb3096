import { delay } from 'es-toolkit'
import { lazyScreen } from '../../core/navigation/screen'

/** The lazy screen of one medium. Tiles prefetch its code as soon as a finger comes down. */
export const mediaCode = lazyScreen(() => import('./MediaScreen'))

/** How long a press waits for the code of the screen, in milliseconds. After that, the screen shows without it. */
const CODE_TIMEOUT = 400

/** Opens the screen once its code is there, so that the photo takes the place of its tile at once. */
export function openWithCode(open: () => void) {
  const code = mediaCode.get()
  if (!(code instanceof Promise)) return open()
  // Without its code, the screen says so itself.
  Promise.race([code, delay(CODE_TIMEOUT)]).then(open, open)
}
