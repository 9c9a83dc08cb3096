import { debounce } from 'es-toolkit'
import { download } from './download.web'
import type * as phone from './savedFiles'

/** Milliseconds without data after which the server counts as gone. */
const STALL_TIMEOUT = 60_000

/** A page can't read what the browser has saved, so the latest file stays in memory for sharing. */
let latest: { address: string; file: File } | undefined

export const saveFile: typeof phone.saveFile = async ({ url, name, onProgress }) => {
  const blob = await load(url, onProgress)
  latest = {
    address: download(blob, name),
    file: new File([blob], name, { type: blob.type }),
  }
  return latest.address
}

async function load(url: string, onProgress: (percent: number) => void) {
  const gone = new AbortController()
  const hearing = debounce(() => gone.abort(), STALL_TIMEOUT)
  hearing()
  try {
    const { ok, status, headers, body } = await fetch(url, { signal: gone.signal })
    const type = headers.get('Content-Type') ?? ''
    // Servers may send a page or an error message in place of the file, even with a success status.
    if (!ok || !body || /text|json|xml/.test(type)) throw new Error(`${status} ${type} is no file`)
    const total = Number(headers.get('Content-Length'))
    let received = 0
    const count = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(part, output) {
        hearing()
        received += part.length
        if (total) onProgress((received / total) * 100)
        output.enqueue(part)
      },
    })
    const parts = new Response(body.pipeThrough(count), { headers: { 'Content-Type': type } })
    const file = await parts.blob()
    if (!file.size) throw new Error('The file is empty')
    return file
  } finally {
    hearing.cancel()
  }
}

export const getSavedFile = (address: string) =>
  latest?.address === address ? latest.file : undefined

export const hasSavedFile: typeof phone.hasSavedFile = async (address) => !!getSavedFile(address)
