import { connectMedia } from '../../state/media/connectMedia'
import type { MediaRecord } from '../../state/media/mediaRecord'
import { useShare } from '../grid/GridSheets'
import { openWithCode } from '../page/mediaCode'
import { CondensedCard } from './CondensedCard'
import type { CardProps } from './card'
import { FullCard } from './FullCard'

type Props = Omit<CardProps, 'media'> & {
  media?: MediaRecord
  /** Draws the card for a row of media, in this width and height. */
  condensed?: boolean
  width?: number
  height?: number
  /** The greatest width of a card that stands by itself. */
  maxWidth?: number
}

/** A photo or clip with its author, and what people can do with it. */
export function MediumMedia({
  condensed,
  media,
  width = 0,
  height = 0,
  maxWidth = 0,
  ...props
}: Props) {
  const share = useShare()
  if (!media) return null
  const card = {
    ...props,
    media,
    onShare: () => share(props.id),
    onNavigate: () => openWithCode(props.onNavigate),
  }
  return condensed ? (
    <CondensedCard {...card} width={width} height={height} />
  ) : (
    <FullCard {...card} maxWidth={maxWidth} />
  )
}

export default connectMedia(MediumMedia)
