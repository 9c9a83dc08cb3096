/** A square of a picture, in the picture's own pixels. */
export type Square = { x: number; y: number; side: number }
export type Picture = { path: string; width: number; height: number }
/** Lets the user choose a square of the picture, or none. */
export type Crop = (picture: Picture) => Promise<Square | undefined>

/** The longest side of an avatar in pixels: no screen shows more. */
export const AVATAR_SIZE = 1000
export const AVATAR_NAME = 'avatar.jpg'
