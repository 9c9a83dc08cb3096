import { View } from 'react-native'
import type { IconName } from '../ui/Icon'
import { EmptyState } from '../ui/loading/EmptyState'
import { AnimatedScrollView } from '../ui/scrolling/AnimatedScrollView'
import type { SceneProps } from './CollapsingProfile'

type Props = SceneProps & { icon: IconName; text: string }

/** A tab that has nothing to show. */
export const QuietTab = ({ icon, text, header, style, ...scrolling }: Props) => (
  <AnimatedScrollView
    ref={scrolling.setScrollRef}
    contentContainerStyle={style}
    onScroll={scrolling.onScroll}
    onScrollBeginDrag={scrolling.onScrollBeginDrag}
  >
    {header}
    <View>
      <EmptyState icon={icon} text={text} />
    </View>
  </AnimatedScrollView>
)
