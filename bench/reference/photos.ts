export type Photo = { src: string; width: number; height: number }

/** The same photographs that the app shows. */
export const photos: Photo[] = await fetch('/reference/photos.json').then((answer) => answer.json())

export const fit = ({ src }: Photo, width: number, height: number) =>
  `${src}?w=${Math.round(width * devicePixelRatio)}&h=${Math.round(height * devicePixelRatio)}`
