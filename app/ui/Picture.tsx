import { Image } from 'expo-image'
import { Platform, StyleSheet } from 'react-native'
import { useHasShown } from './tabs/Prerendered'
import { usePictureRetry } from './usePictureRetry'

export type PictureProps = {
  uri: string
  /** What screen readers call the picture. They skip a picture without a label. */
  label?: string
  /** Fills its box, or shows all of itself within it. */
  fit?: 'cover' | 'contain'
  /** Lets other pictures load first. */
  isMinor?: boolean
  /** A photo as it came from a camera: unpacked, it takes 100 MB and more. */
  isLarge?: boolean
  /** Called with `true` when the picture can't be fetched, and with `false` once it has loaded. */
  onMissing?: (isMissing: boolean) => void
}

/** A picture from the web that takes the size of the view around it. */
export function Picture({
  uri,
  label,
  fit = 'cover',
  isMinor = false,
  isLarge = false,
  onMissing,
}: PictureProps) {
  const { image, retryLater } = usePictureRetry(uri)
  const handleError = () => {
    onMissing?.(true)
    retryLater()
  }
  return (
    <Image
      ref={image}
      source={useHasShown() ? uri : null}
      // Lists recycle their views: without this key, a view would show its last picture until the new one has loaded.
      recyclingKey={uri}
      // TalkBack finds a picture by its label, and would read one in a button twice.
      accessible={Platform.OS === 'ios' && label !== undefined}
      accessibilityLabel={label}
      contentFit={fit}
      priority={isMinor ? 'low' : 'normal'}
      // An iPhone would unpack it whole.
      enforceEarlyResizing={isLarge}
      onError={handleError}
      onLoad={onMissing && (() => onMissing(false))}
      style={StyleSheet.absoluteFill}
    />
  )
}
