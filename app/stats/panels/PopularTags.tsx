import { compact, uniq } from 'es-toolkit'
import { StyleSheet } from 'react-native'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { TagsBlock } from '../../media/tags/TagsBlock'
import { connect } from '../../state/connect'
import { getUserStatsById } from '../../state/stats/userStats'
import { units } from '../../ui/theme/units'
import { Panel } from './Panel'

type Props = { tags?: readonly string[] | null }

/** What the most popular media are about. Each tag searches for more of it. */
export function PopularTags({ tags }: Props) {
  const t = useTranslation()
  const terms = uniq(compact(tags ?? []))
  if (terms.length === 0) return null
  return (
    <Panel isPlain title={t('stats.popular_tags.title')}>
      <TagsBlock tags={terms} tagStyle={styles.tag} />
    </Panel>
  )
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: 2 * units.controlSpacing,
    borderRadius: units.borderRadiusLarge + 6,
  },
})

export default connect((state, { id }: { id: Id }) => ({
  tags: getUserStatsById(state, id)?.topics?.popular_topics,
}))(PopularTags)
