import { StyleSheet } from 'react-native'

/** The widest that posts get: in a wide window they stand in a column in its middle. */
export const COLUMN_WIDTH = 600

export const columnStyles = StyleSheet.create({
  column: { width: '100%', maxWidth: COLUMN_WIDTH, marginHorizontal: 'auto' },
})
