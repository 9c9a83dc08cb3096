import type { ReactNode } from 'react'
import { Picture, type PictureProps } from '../ui/Picture'

/** A photo that the user picked. Phones make it small while they read it. */
export const FilePicture = (props: PictureProps): ReactNode => <Picture {...props} />
