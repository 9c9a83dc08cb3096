/*
 * Lists the sizes in which a clip exists and gives the path of its file; the suffix of a size is
 * what `clipFile` expects.
 */
import { join } from 'node:path'
import { findSample, SAMPLES } from '../world/samples'
import type { MediumRecord } from '../world/world'

type Copy = { suffix: string; width: number; height: number }

/** The full clip, and the smaller copies that lie beside it. */
export function sizesOfClip({ source, width, height, uploaded }: MediumRecord): Copy[] {
  const full = { suffix: '', width, height }
  // Uploads have no smaller copies, so only the full clip is listed.
  const copies = uploaded ? {} : findSample('video', source)?.copies
  return [
    full,
    ...Object.entries(copies ?? {}).map(([name, [width = 0, height = 0]]) => ({
      suffix: `-${name}`,
      width,
      height,
    })),
  ]
}

/**
 * The source of an upload is already a path, so the suffix is ignored. For a sample it is a name:
 * "surf" with "-small" gives "surf-small.mp4".
 */
export const clipFile = ({ source, uploaded }: MediumRecord, suffix = '') =>
  uploaded ? source : join(SAMPLES, 'videos', `${source}${suffix}.mp4`)
