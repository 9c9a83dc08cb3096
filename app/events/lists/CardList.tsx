import {
  type ComponentProps,
  type ComponentType,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useMemo,
} from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { Id } from '../../core/api'
import { CardGrid } from '../../ui/loading/CardGrid'
import { CardRow } from '../../ui/loading/CardRow'
import { type CardSize, countColumns, getCards } from '../../ui/theme/cards'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'

/** What a card gets from its list. Only the large ones look different in a row: `styles` tells how. */
export type CardProps = {
  id: Id
  style?: StyleProp<ViewStyle>
  styles?: ReturnType<typeof getCards>['cardStyle']
}

type OwnCard = ReactElement<{ style?: StyleProp<ViewStyle> }>
type Grid = ComponentProps<typeof CardGrid<Id | OwnCard>>

export type CardListProps = Omit<
  Grid,
  'items' | 'columns' | 'renderItem' | 'header' | 'children' | 'empty'
> & {
  items: readonly Id[]
  /** Cards that stand before those of `items`. Each needs a `key`. */
  renderedItems?: readonly OwnCard[]
  size?: CardSize
  /** One row that scrolls sideways. */
  horizontal?: boolean
  /** The width of the list, if it isn't that of the window. */
  width?: number
  empty?: ReactNode
  /** Scrolls with the cards. */
  children?: ReactNode
}

type Props = CardListProps & { cards: Readonly<Record<CardSize, ComponentType<CardProps>>> }

/** Records of one kind as cards, side by side. It takes the props that the list connectors give. */
export function CardList({
  cards,
  items,
  renderedItems,
  size = 'medium',
  horizontal = false,
  width,
  empty,
  children,
  ...list
}: Props) {
  const window = useWindow()
  const sizes = useWindow(getCards)
  // A list reports its end once for each array, so a new array with the same cards would load another page.
  const all = useMemo(
    () => (renderedItems?.length ? [...renderedItems, ...items] : items),
    [renderedItems, items],
  )
  const Card = cards[size]
  const look = horizontal ? sizes.carouselCardStyle : sizes.cardStyle
  const style = !horizontal && [styles.inGrid, size === 'large' && styles.large]
  const shared = {
    ...list,
    items: all,
    keyExtractor: (item: Id | OwnCard) => String(isValidElement(item) ? item.key : item),
    header: children,
    empty,
    renderItem: (item: Id | OwnCard) =>
      typeof item === 'string' ? (
        <Card id={item} styles={look} style={style} />
      ) : (
        cloneElement(item, { style })
      ),
  }
  if (horizontal) {
    const height = size === 'large' ? LARGE_ROW : undefined
    return <CardRow {...shared} height={height} style={[styles.row, list.style]} />
  }

  const columns = countColumns(size, width ?? window.width)
  // With cards of another size, the list remounts at its start.
  return <CardGrid key={size} {...shared} columns={columns} />
}

/** The height of large cards: those of challenges that can be joined, with a title of one line. */
const LARGE_ROW = 415

const styles = StyleSheet.create({
  row: { paddingTop: units.spacing, paddingHorizontal: units.controlsPaddingHoriz },
  inGrid: { width: '100%', maxWidth: '100%', marginRight: 0 },
  /** Medium and small cards have a padding of their own. */
  large: { paddingHorizontal: units.spacing },
})
