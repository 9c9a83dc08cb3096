/**
 * A cache of thumbnails. Browsers paint a photo of 48 megapixels anew at each step of scrolling, and hold it in memory
 * for each of its sizes. Thumbnails take little, and stay until the page goes.
 */
const thumbnails = new Map<string, Promise<string>>()

type Job = { uri: string; resolve: (thumbnail: string) => void }
let waiting: readonly Job[] = []
let isWorking = false

/** Returns the address of a thumbnail of the picked photo `uri`. */
export function getPhotoThumbnail(uri: string): Promise<string> {
  const known = thumbnails.get(uri)
  if (known) {
    hurry(uri)
    return known
  }
  const thumbnail = new Promise<string>((resolve) => {
    waiting = [...waiting, { uri, resolve }]
  })
  thumbnails.set(uri, thumbnail)
  work()
  return thumbnail
}

/** Moves a photo to the front of the queue: if it is requested again, it is on the screen now. */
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
    resolve(await makeThumbnail(uri).catch(() => uri))
  }
  isWorking = false
}

/** Thumbnails are made in a worker, because the page would freeze meanwhile. */
let worker: Worker | undefined

async function makeThumbnail(uri: string) {
  worker ??= new Worker(new URL('./thumbnailWorker.ts', import.meta.url), { type: 'module' })
  const maker = worker
  const thumbnail = await new Promise<Blob>((resolve, reject) => {
    maker.onmessage = ({ data }: MessageEvent<Blob | undefined>) =>
      data ? resolve(data) : reject()
    // A worker whose code can't be fetched never answers, so the next photo starts a new one.
    maker.onerror = (error) => {
      worker = undefined
      reject(error)
    }
    maker.postMessage(uri)
  })
  return URL.createObjectURL(thumbnail)
}
