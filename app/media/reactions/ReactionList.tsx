import { FlatList, StyleSheet, Text, View } from 'react-native'
import {
  getReactionsEmotional,
  getReactionsStylistic,
  getReactionsTechnical,
} from '../../core/actions'
import type { Id, ReactionType } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { ScrollableContent } from '../../ui/modals/ScrollableModal'
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import ReactionCard from './ReactionCard'

type Props = ScrollableContent & {
  type: ReactionType
  items: readonly Id[]
  isWorking: boolean
  isReady: boolean
  onTrigger: () => void
}

/** Who gave one kind of reaction. */
export function ReactionList({
  type,
  items,
  isWorking,
  isReady,
  onTrigger,
  gestureRef,
  ...scroll
}: Props) {
  const t = useTranslation()
  const { setScrollRef, ...handlers } = scroll
  if (items.length === 0) {
    return (
      <View style={styles.empty}>
        {isWorking ? (
          <Spinner />
        ) : (
          <Text style={styles.text}>{t(`reactions.types.${type}.empty`)}</Text>
        )}
      </View>
    )
  }
  return (
    <FlatList
      {...handlers}
      ref={setScrollRef}
      data={items}
      keyExtractor={(id) => id}
      renderItem={({ item }) => <ReactionCard id={item} />}
      initialNumToRender={12}
      windowSize={5}
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      onEndReachedThreshold={0.5}
      onEndReached={() => isReady && onTrigger()}
      style={styles.list}
    />
  )
}

/** The lists of the three reactions. */
export const reactionLists = {
  technical: mapForScrollLoad('reactionsTechnical', getReactionsTechnical)(ReactionList),
  emotional: mapForScrollLoad('reactionsEmotional', getReactionsEmotional)(ReactionList),
  stylistic: mapForScrollLoad('reactionsStylistic', getReactionsStylistic)(ReactionList),
}

const styles = StyleSheet.create({
  empty: { ...centered, flex: 1 },
  text: { ...font.bodyS, color: colors.neutral800, textAlign: 'center' },
  list: { flex: 1, marginBottom: units.size.bottomInset },
})
