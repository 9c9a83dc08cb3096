import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { getUserLeastPopularMedia, getUserMedia, getUserPopularMedia } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { connectMyMedia } from '../../media/connectMyMedia'
import { ManualPagedGrid } from '../../media/grid/ManualPagedGrid'
import { connect } from '../../state/connect'
import { mapForScrollLoad } from '../../state/lists/connectList'
import { get } from '../../state/records'
import { getUserById } from '../../state/users/users'
import { font } from '../../ui/theme/typography'
import { Chooser } from './Chooser'
import { Panel } from './Panel'

const Most = mapForScrollLoad('userPopularMedia', getUserPopularMedia)(ManualPagedGrid)
const Least = mapForScrollLoad('userLeastPopularMedia', getUserLeastPopularMedia)(ManualPagedGrid)
const Recent = mapForScrollLoad('userMedia', getUserMedia)(ManualPagedGrid)
const MyRecent = connectMyMedia(ManualPagedGrid)

type Order = 'views_desc' | 'views_asc' | 'recent'

type Props = {
  id: Id
  /** The uploads are the viewer's own. */
  isMe?: boolean
  media_count: number
  /** The figures of the uploads have been requested. */
  hasMediaStats: boolean
}

/** How often each upload was seen and downloaded. */
export function StatsPerUpload({ id, isMe = false, media_count, hasMediaStats }: Props) {
  const t = useTranslation()
  const [view, setView] = useState<Order>('views_desc')
  if (media_count === 0 || !hasMediaStats) return null

  const look = { pagingButtonLabelStyle: styles.more }
  return (
    <Panel isPlain title={t('stats.per_upload.title')}>
      <Chooser
        isStacked
        options={[
          { value: 'views_desc', label: t('stats.per_upload.options_views_desc') },
          { value: 'views_asc', label: t('stats.per_upload.options_views_asc') },
          { value: 'recent', label: t('stats.per_upload.options_recent') },
        ]}
        value={view}
        onChange={setView}
      />
      {view === 'views_desc' && <Most id={id} {...look} />}
      {view === 'views_asc' && <Least id={id} {...look} />}
      {view === 'recent' && (isMe ? <MyRecent {...look} /> : <Recent id={id} {...look} />)}
    </Panel>
  )
}

const styles = StyleSheet.create({ more: font.bodyMBold })

export default connect((state, { id, isMe }: { id: Id; isMe?: boolean }) => ({
  media_count: (isMe ? state.me.attributes : getUserById(state, id))?.media_count ?? 0,
  hasMediaStats: get(state.userPopularMedia, id) !== undefined,
}))(StatsPerUpload)
