import type { Picture, Square } from '../platform/avatar'

export type Cropping = { picture: Picture; onDone: (square?: Square) => void }

/** Phones crop in their own picker, and never need it. */
export const AvatarCropper = (_: Cropping) => null
