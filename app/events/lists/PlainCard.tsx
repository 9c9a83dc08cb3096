import { Text, View } from 'react-native'
import type { CardProps } from './CardList'

/** Holds the place of a card. */
export const PlainCard = ({ id, style }: CardProps) => (
  <View style={style}>
    <Text>{id}</Text>
  </View>
)
