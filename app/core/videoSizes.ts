/** What people call a video whose short side has fewer pixels than this. */
const classes = [
  [720, 'sd'],
  [1080, 'hd'],
  [1440, 'full_hd'],
  [2160, 'quad_hd'],
  [4320, '4k_uhd'],
  [Number.POSITIVE_INFINITY, '8k_uhd'],
] as const

type Tag = 'original' | (typeof classes)[number][1]

/** The end of the key that names a size, such as "hd" in "download.size_video_hd". Both numbers are short sides. */
export function getVideoSizeTranslationTag(file: number, medium: number): Tag | undefined {
  if (file === medium) return 'original'
  return file >= 0 ? classes.find(([end]) => file < end)?.[1] : undefined
}

/** The photo library of a phone doesn't take the largest ones. */
export const shouldSaveToFiles = (shortSide: number) => shortSide >= 2160
