import { View } from 'react-native'
import { homeHeaderHeight, homeLayout } from '../ui/layouts/home'
import { TrendingMedia } from './TrendingMedia'

export default function HomeScreen() {
  return (
    <View style={homeLayout.container}>
      <TrendingMedia style={{ paddingTop: homeHeaderHeight }} />
    </View>
  )
}
