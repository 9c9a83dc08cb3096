import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { colors } from '../core/colors'
import { Picture, type PictureProps } from '../ui/Picture'
import { Spinner } from '../ui/Spinner'
import type * as phone from './FilePicture'
import { getSmallCopy } from './smallCopies'

/** What comes from the service is small already. */
export const FilePicture: typeof phone.FilePicture = (props) =>
  props.uri.startsWith('blob:') ? <Copy key={props.uri} {...props} /> : <Picture {...props} />

function Copy({ uri, ...props }: PictureProps) {
  const [copy, setCopy] = useState<string>()
  useEffect(() => {
    let isShown = true
    getSmallCopy(uri).then((small) => isShown && setCopy(small))
    return () => {
      isShown = false
    }
  }, [uri])
  if (copy) return <Picture uri={copy} {...props} />
  return <Spinner size="small" color={colors.white} style={StyleSheet.absoluteFill} />
}
