import {
  type ComponentProps,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import type { Id } from '../core/api'
import { CardGrid } from '../ui/loading/CardGrid'
import { type CardSize, countColumns } from '../ui/theme/cards'
import CollectionCard from './CollectionCard'
import CollectionCardMedium from './CollectionCardMedium'
import CollectionCardSmall from './CollectionCardSmall'
import type { CardProps } from './connectCollectionCard'

type OwnCard = ReactElement<
  Pick<CardProps, 'style' | 'collection_media_count'> & { hideIfEmpty?: boolean }
>

type Grid = ComponentProps<typeof CardGrid<Id | OwnCard>>

type Props = Omit<Grid, 'items' | 'columns' | 'renderItem' | 'header' | 'children'> & {
  items: readonly Id[]
  /** Cards that come before the collections. Empty ones that would hide themselves get no place. Each needs a `key`. */
  renderedItems?: readonly OwnCard[]
  /** Retries these cards, too, if they are loaded together with the first page. */
  onRetryAll?: () => void
  size?: CardSize
  /** The medium that someone wants to collect. A press on a card then adds it to that collection, or removes it. */
  mediaId?: Id
  /** The width that is available for the list, if that is not the whole window. */
  width?: number
  /** Scrolls with the cards. */
  children?: ReactNode
}

/** Collections as cards side by side. It takes what the connectors of lists give. */
export function CollectionList({
  items,
  renderedItems = [],
  onRetryAll,
  size = 'medium',
  mediaId,
  width,
  children,
  ...list
}: Props) {
  // Unlike `useWindow`, this also changes when a phone is turned.
  const window = useWindowDimensions()
  const Card = cards[size]
  return (
    <CardGrid
      {...list}
      onRetry={(items.length === 0 && onRetryAll) || list.onRetry}
      items={[...renderedItems.filter(hasPlace), ...items]}
      columns={countColumns(size, width ?? window.width)}
      keyExtractor={(item) => String(isValidElement(item) ? item.key : item)}
      header={children}
      renderItem={(item) =>
        typeof item === 'string' ? (
          <Card id={item} mediaId={mediaId} style={size !== 'large' && styles.card} />
        ) : (
          cloneElement(item, { style: styles.card })
        )
      }
    />
  )
}

const cards = {
  large: CollectionCard,
  medium: CollectionCardMedium,
  small: CollectionCardSmall,
}

const hasPlace = ({ props }: OwnCard) =>
  props.hideIfEmpty === undefined || (props.hideIfEmpty && Boolean(props.collection_media_count))

const styles = StyleSheet.create({
  card: { width: '100%' },
})
