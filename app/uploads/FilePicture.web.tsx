import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { Picture, type PictureProps } from '../ui/Picture'
import { Spinner } from '../ui/Spinner'
import type * as phone from './FilePicture'
import { getPhotoThumbnail } from './photoThumbnails'

/** Shows a picked file as a thumbnail. What comes from the service is small already. */
export const FilePicture: typeof phone.FilePicture = (props) =>
  props.uri.startsWith('blob:') ? (
    <PhotoThumbnail key={props.uri} {...props} />
  ) : (
    <Picture {...props} />
  )

function PhotoThumbnail({ uri, ...props }: PictureProps) {
  const [thumbnail, setThumbnail] = useState<string>()
  useEffect(() => {
    let isShown = true
    getPhotoThumbnail(uri).then((made) => isShown && setThumbnail(made))
    return () => {
      isShown = false
    }
  }, [uri])
  if (thumbnail) return <Picture uri={thumbnail} {...props} />
  return <Spinner size="small" color={colors.white} style={StyleSheet.absoluteFill} />
}
