import { StyleSheet, Text } from 'react-native'
import {
  getReactionsEmotional,
  getReactionsStylistic,
  getReactionsTechnical,
} from '../../core/actions'
import type { Id, ReactionType } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { PagedList } from '../../ui/loading/PagedList'
import type { ScrollableContent } from '../../ui/modals/ScrollableModal'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import ReactionCard from './ReactionCard'

type Props = ScrollableContent & Paging & { type: ReactionType; items: readonly Id[] }

/** Who gave one kind of reaction. */
export function ReactionList({ type, gestureRef, setScrollRef, ...list }: Props) {
  const t = useTranslation()
  return (
    <PagedList
      {...list}
      ref={setScrollRef}
      keyExtractor={(id) => id}
      renderItem={({ item }) => <ReactionCard id={item} />}
      empty={<Text style={styles.empty}>{t(`reactions.types.${type}.empty`)}</Text>}
      initialNumToRender={12}
      windowSize={5}
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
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
  empty: {
    ...font.bodyS,
    color: colors.neutral800,
    marginTop: 6 * units.spacing,
    textAlign: 'center',
  },
  /** The sheet is open by half at first: what stands in the middle of its list would be out of sight. */
  content: { flexGrow: 0, paddingHorizontal: units.spacing },
  /** Wider than its rows, to leave room for the focus outline. */
  list: { flex: 1, marginHorizontal: -units.spacing, marginBottom: units.size.bottomInset },
})
