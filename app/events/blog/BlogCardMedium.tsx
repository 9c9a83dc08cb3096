import { getCards } from '../../ui/theme/cards'
import { useWindow } from '../../ui/theme/useWindow'
import { CompactEventCard, type CompactProps } from '../CompactEventCard'
import { connectBlogPost, type ShownPost } from './connectBlogPost'

type Props = CompactProps & Pick<ShownPost, 'description'>

/** An article as a square card. Only the gallery shows it. */
export function MediumCard({ title, description, onPress, fixedWidth, style }: Props) {
  const { mediumCardStyle: look } = useWindow(getCards)
  return (
    <CompactEventCard {...{ look, title, onPress, fixedWidth, style }}>
      {description}
    </CompactEventCard>
  )
}

export default connectBlogPost(MediumCard)
