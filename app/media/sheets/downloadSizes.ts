import { orderBy, uniqBy } from 'es-toolkit'
import type { Action, MEDIA_DOWNLOAD } from '../../core/actions'
import type { Video } from '../../core/api'
import { shouldSaveToFiles } from '../../core/videoSizes'
import type { MediaRecord } from '../../state/media/mediaRecord'

type VideoFile = Video['video']['video_files'][number]

/** The sizes that photos are offered in, by their width in pixels. */
export const SIZES = { large: 1920, medium: 1280, small: 640 }
export type Preset = keyof typeof SIZES
export const presets: readonly Preset[] = ['large', 'medium', 'small']
const isPreset = (selection: string): selection is Preset => Object.hasOwn(SIZES, selection)

/** A size that people enter themselves, as the texts that they typed. */
export type CustomSize = { width: string; height: string }

type Size = Pick<MediaRecord, 'width' | 'height'>

export const calcHeight = (width: number, size: Size) =>
  Math.trunc((size.height * width) / size.width)
export const calcWidth = (height: number, size: Size) =>
  Math.trunc((size.width * height) / size.height)

/** A preset that hardly differs from the photo itself is no choice. */
export const showSize = (preset: Preset, { width }: Size) => width - SIZES[preset] > 10

/** The files of a video, widest first and one of each width; nothing for photos. */
export function getVideoFileList({ video }: MediaRecord): readonly VideoFile[] | undefined {
  if (!video) return
  const files = uniqBy(orderBy(video.video_files ?? [], ['width'], ['desc']), ({ width }) => width)
  return files.filter(({ width, height }) => width && height)
}

/** Files are chosen by their address. Until someone chooses, it is the second widest. */
export function getVideoSelection(media: MediaRecord, selection: string) {
  const files = getVideoFileList(media)
  return (
    files?.find(({ download_link }) => download_link === selection) ??
    (selection === 'large' ? files?.[1] : undefined)
  )
}

/** The size that is selected at first. A photo is never enlarged, and a single file is selected by its address. */
export function getFirstChoice(media?: MediaRecord): string {
  const [file, ...others] = (media && getVideoFileList(media)) ?? []
  if (file) return others.length ? 'large' : file.download_link
  return media?.image && !showSize('large', media) ? 'original' : 'large'
}

type Meta = NonNullable<Action<typeof MEDIA_DOWNLOAD>['meta']>

/** The options of the download for the chosen size. */
export function getDownloadMeta(media: MediaRecord, selection: string, custom: CustomSize): Meta {
  if (selection === 'custom')
    return { width: Number(custom.width) || undefined, height: Number(custom.height) || undefined }
  const file = getVideoSelection(media, selection)
  if (file) {
    const { download_link: url, width, height } = file
    return { url, saveToFiles: shouldSaveToFiles(Math.min(width, height)) }
  }
  return isPreset(selection) ? { width: SIZES[selection] } : {}
}
