import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import { useHasShown } from './tabs/Prerendered'

export type PictureProps = {
  uri: string
  /** What it shows, for those who don't see it. Without one, screen readers pass over it. */
  label?: string
  /** Fills its box, or shows all of itself within it. */
  fit?: 'cover' | 'contain'
  /** Lets other pictures load first. */
  isMinor?: boolean
  /** Told when it can't be fetched, and when it has come after all. */
  onMissing?: (isMissing: boolean) => void
}

/** A picture from the web that takes the size of the view around it. */
export const Picture = ({
  uri,
  label,
  fit = 'cover',
  isMinor = false,
  onMissing,
}: PictureProps) => (
  <Image
    source={useHasShown() ? uri : null}
    // Lists use their views again: without this, one would show its last picture until the new one has come.
    recyclingKey={uri}
    accessible={label !== undefined}
    accessibilityLabel={label}
    contentFit={fit}
    priority={isMinor ? 'low' : 'normal'}
    onError={onMissing && (() => onMissing(true))}
    onLoad={onMissing && (() => onMissing(false))}
    style={StyleSheet.absoluteFill}
  />
)
