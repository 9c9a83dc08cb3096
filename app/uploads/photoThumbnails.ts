/**
 * Browsers paint a photo of 48 megapixels anew at each step of scrolling, and hold it in memory for each of its sizes.
 * So they show small copies. These take little, and stay until the page goes.
 */
const copies = new Map<string, Promise<string>>()

type Job = { uri: string; resolve: (copy: string) => void }
let waiting: readonly Job[] = []
let isWorking = false

/** Gives the address of a small copy of the picked photo `uri`. */
export function getSmallCopy(uri: string): Promise<string> {
  const known = copies.get(uri)
  if (known) {
    hurry(uri)
    return known
  }
  const copy = new Promise<string>((resolve) => {
    waiting = [...waiting, { uri, resolve }]
  })
  copies.set(uri, copy)
  work()
  return copy
}

/** One that is asked for again is being looked at. */
function hurry(uri: string) {
  const isMeant = (job: Job) => job.uri === uri
  waiting = [...waiting.filter(isMeant), ...waiting.filter((job) => !isMeant(job))]
}

/** One after the other: each takes the memory of the whole photo for a moment. */
async function work() {
  if (isWorking) return
  isWorking = true
  for (let job = waiting[0]; job; job = waiting[0]) {
    const { uri, resolve } = job
    waiting = waiting.slice(1)
    resolve(await makeCopy(uri).catch(() => uri))
  }
  isWorking = false
}

/** Beside the page, which would stand still meanwhile. */
let worker: Worker | undefined

async function makeCopy(uri: string) {
  worker ??= new Worker(new URL('./copyPhoto.ts', import.meta.url), { type: 'module' })
  const copier = worker
  const copy = await new Promise<Blob>((resolve, reject) => {
    copier.onmessage = ({ data }: MessageEvent<Blob | undefined>) =>
      data ? resolve(data) : reject()
    // One whose code did not come never answers: the next photo tries anew.
    copier.onerror = (error) => {
      worker = undefined
      reject(error)
    }
    copier.postMessage(uri)
  })
  return URL.createObjectURL(copy)
}
