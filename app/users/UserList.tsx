import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { CardGrid } from '../ui/loading/CardGrid'
import { CardRow } from '../ui/loading/CardRow'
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
    return (
      <CardRow
        {...list}
        keyExtractor={String}
        header={children}
        renderItem={(id) => <UserCard id={id} size={size} style={styles.inRow} />}
        style={[styles.row, list.style]}
      />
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
  row: { paddingHorizontal: units.controlsPaddingHoriz },
  inRow: { marginRight: 18, marginBottom: 18 },
  cell: { alignItems: 'center', paddingHorizontal: spacing / 2, paddingBottom: spacing },
  inGrid: { width: '100%', maxWidth: '100%' },
})
