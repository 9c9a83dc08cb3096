import { throttle } from 'es-toolkit'
import { BehaviorSubject } from 'rxjs'
import { getFileName } from './fileName'
import { sendForm } from './pickedFiles'

type Picked = { path: string; filename?: string; mime: string }
type Target = { upload_url: string; fields: Readonly<Record<string, string>> }

export type Transfer = {
  /** 0 to 100. */
  uploaded$: BehaviorSubject<number>
  /** Tells whether the file has arrived. Never rejects. */
  start: () => Promise<boolean>
  abort: () => void
}

/** Gets one file ready to be sent to its target, once. */
export function uploader(file: Picked, { upload_url: url, fields }: Target): Transfer {
  const uploaded$ = new BehaviorSubject(0)
  const onProgress = throttle((percent: number) => uploaded$.next(percent), 16)
  const stop = new AbortController()
  const form = { url, fields, file: { ...file, name: getFileName(file) } }

  async function start() {
    const status = await sendForm(form, onProgress, stop.signal).catch(() => 0)
    onProgress.cancel()
    const hasArrived = status >= 200 && status < 300
    if (hasArrived) uploaded$.next(100)
    return hasArrived
  }
  return { uploaded$, start, abort: () => stop.abort() }
}
