import type { Picture, Square } from '../platform/avatar'

type Props = { picture: Picture; onDone: (square?: Square) => void }

/** Phones crop in their own picker, and never need it. */
export const AvatarCropper = (_: Props) => null
