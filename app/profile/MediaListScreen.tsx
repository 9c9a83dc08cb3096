import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CollectionHeader } from '../collections/CollectionHeader'
import { mediaGridLayout } from './mediaGridLayout'

type Props = {
  title: string
  /** The grid. */
  children: ReactNode
}

/** One list of media, such as the likes, in full. */
export const MediaListScreen = ({ title, children }: Props) => (
  <View style={mediaGridLayout.container}>
    <CollectionHeader title={title} />
    {children}
  </View>
)
