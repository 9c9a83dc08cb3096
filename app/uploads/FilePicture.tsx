import type { ReactNode } from 'react'
import { Picture, type PictureProps } from '../ui/Picture'

/** A photo that the user picked. Phones downsample it while they decode it. */
export const FilePicture = (props: PictureProps): ReactNode => <Picture {...props} isLarge />
