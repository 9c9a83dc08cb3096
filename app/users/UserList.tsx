import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { CardGrid } from '../ui/loading/CardGrid'
import { PagedList } from '../ui/loading/PagedList'
import { Strip } from '../ui/scrolling/Strip'
import { units } from '../ui/theme/units'
import { useWindow } from '../ui/theme/useWindow'
import UserCard, { getUserCards } from './UserCard'

type Props = Omit<ComponentProps<typeof CardGrid<Id>>, 'columns' | 'renderItem' | 'header'> & {
  size?: 'default' | 'large'
  /** One row that scrolls sideways. */
  horizontal?: boolean
  singleColumn?: boolean
  /** Scrolls with the cards. */
  children?: ReactNode
}

/** People as cards. It takes what the connectors of lists give. */
export function UserList({ size, horizontal, singleColumn = false, children, ...list }: Props) {
  const { width } = useWindow()
  const { default: cardWidth } = useWindow(getUserCards)
  if (horizontal) {
    const { style, setScrollRef, ...row } = list
    return (
      <Strip>
        <PagedList
          {...row}
          ref={setScrollRef}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyExtractor={String}
          ListHeaderComponent={<View>{children}</View>}
          renderItem={({ item }) => <UserCard id={item} size={size} style={styles.inRow} />}
          contentContainerStyle={[styles.row, style]}
        />
      </Strip>
    )
  }
  const columns = singleColumn ? 1 : Math.max(2, Math.trunc(width / cardWidth))
  return (
    <CardGrid
      {...list}
      columns={columns}
      keyExtractor={String}
      header={children}
      renderItem={(id) => (
        <View style={styles.cell}>
          <UserCard id={id} size={size} style={columns > 1 && styles.inGrid} />
        </View>
      )}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  row: { paddingHorizontal: 2 * spacing },
  inRow: { marginRight: 18, marginBottom: 18 },
  cell: { alignItems: 'center', paddingHorizontal: spacing / 2, paddingBottom: spacing },
  inGrid: { width: '100%' },
})
