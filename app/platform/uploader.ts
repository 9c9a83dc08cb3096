import { debounce, throttle } from 'es-toolkit'
import { Platform } from 'react-native'
import { BehaviorSubject } from 'rxjs'
import { getAppState, onAppStateChange } from './appState'
import { getFileName } from './fileName'
import type { PickedMedia } from './mediaPicker'
import { sendForm } from './pickedFiles'

type Picked = Pick<PickedMedia, 'path' | 'filename' | 'mime'>
type Target = { upload_url: string; fields: Readonly<Record<string, string>> }

export type Transfer = {
  /** 0 to 100. */
  uploaded$: BehaviorSubject<number>
  /** Tells whether the file has arrived. Never rejects. */
  start: () => Promise<boolean>
  abort: () => void
}

/** When no file has moved for so many milliseconds, the network has lost them without a word. */
const STALL_TIMEOUT = 60_000
/**
 * Restarts the timeout of each file that is under way. Systems limit the connections to a host, so a file may wait for
 * its turn while others move.
 */
const waits = new Set<() => void>()

/** Phones suspend an app in the background, but go on sending its files. Hidden pages keep running. */
const isRunning = () => Platform.OS === 'web' || getAppState() === 'active'

/** Gets one file ready to be sent to its target, once. */
export function uploader(file: Picked, { upload_url: url, fields }: Target): Transfer {
  const uploaded$ = new BehaviorSubject(0)
  const showProgress = throttle((percent: number) => uploaded$.next(percent), 16)
  const stop = new AbortController()
  const giveUp = debounce(() => stop.abort(), STALL_TIMEOUT)
  const wait = () => (isRunning() ? giveUp() : giveUp.cancel())
  const form = { url, fields, file: { ...file, name: getFileName(file) } }

  const onProgress = (percent: number) => {
    showProgress(percent)
    for (const renew of waits) renew()
  }

  async function start() {
    const endListening = onAppStateChange(wait)
    waits.add(wait)
    wait()
    const status = await sendForm(form, onProgress, stop.signal).catch(() => 0)
    endListening()
    waits.delete(wait)
    giveUp.cancel()
    showProgress.cancel()
    const hasArrived = status >= 200 && status < 300
    if (hasArrived) uploaded$.next(100)
    return hasArrived
  }
  return { uploaded$, start, abort: () => stop.abort() }
}
