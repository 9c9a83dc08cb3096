import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { COLLECTION_INFO_GET, getCollectionMedia } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { getCollectionLink } from '../core/webLinks'
import { DefaultMediaGrid } from '../media/grid/grids'
import type { AppState } from '../state'
import { getCollectionById } from '../state/collectionDetails'
import { mapForScrollLoad } from '../state/lists/connectList'
import { getListStatus } from '../state/lists/listView'
import { EmptyState } from '../ui/loading/EmptyState'
import { useIsGone } from '../ui/loading/useIsGone'
import { useSharing } from '../ui/useSharing'
import { CollectionHeader } from './CollectionHeader'

/** The media of any collection, one's own or another member's. */
export default function CollectionScreen({ route: { params } }: ScreenProps) {
  return <Content id={String(params?.['id'] ?? '')} />
}

function Content({ id }: { id: Id }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const { isCopied, shareLink } = useSharing()
  const held = useSelector((state: AppState) => getCollectionById(state, id))
  const isGone = useIsGone('collections', id)
  const collection = isGone ? undefined : held
  const isKnown = collection?.title !== undefined

  const hasFailed = useSelector(
    (state: AppState) => getListStatus(state, 'collectionMedia', id) === 'failed',
  )
  // A link brings only the id. And if the media can't be loaded, the collection itself may be gone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked at first, after a failure, and when people try again.
  useEffect(() => {
    if (!isKnown || hasFailed) dispatch({ type: COLLECTION_INFO_GET, id, meta: { retry: true } })
  }, [hasFailed])

  const handleShare = async () => {
    if (!(await shareLink({ url: getCollectionLink(id), title: collection?.title }))) return
    trackEvent({ name: 'collection_share', category: 'collection', action: 'share', label: id })
  }
  return (
    <View style={styles.screen}>
      <CollectionHeader
        title={collection?.title}
        subtitle={collection?.description}
        headerActionIcon={isCopied ? 'tick' : 'share'}
        headerActionLabel={t(isCopied ? 'download.action_copylink_done' : 'common.share')}
        onHeaderAction={isGone ? undefined : handleShare}
      />
      <Media
        id={id}
        reason={isGone ? t('common.gone') : undefined}
        empty={<EmptyState icon="collection" text={t('collection.empty')} />}
      />
    </View>
  )
}

const Media = mapForScrollLoad('collectionMedia', getCollectionMedia)(DefaultMediaGrid)

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
