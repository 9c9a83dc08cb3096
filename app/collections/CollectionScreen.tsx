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
import type { GridProps } from '../media/grid/MediaGrid'
import type { AppState } from '../state'
import { getCollectionById } from '../state/collectionDetails'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { useSharing } from '../ui/useSharing'
import { CollectionHeader } from './CollectionHeader'

/** What is in a collection, of whomever it is. */
export default function CollectionScreen({ route: { params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  return <Content key={id} id={id} />
}

function Content({ id }: { id: Id }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const { isCopied, shareLink } = useSharing()
  const collection = useSelector((state: AppState) => getCollectionById(state, id))
  const isKnown = collection?.title !== undefined

  const loadRecord = () => void (isKnown || dispatch({ type: COLLECTION_INFO_GET, id }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, for a link that brings only the id.
  useEffect(loadRecord, [])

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
        onHeaderAction={handleShare}
      />
      <Media
        id={id}
        onLoad={loadRecord}
        empty={<EmptyState icon="collection" text={t('collection.empty')} />}
      />
    </View>
  )
}

type MediaProps = GridProps & { id: Id; onLoad: () => void }

/** Whoever tries again after a failure wants to know the name of the collection too. */
const Media = mapForScrollLoad(
  'collectionMedia',
  getCollectionMedia,
)(({ onLoad, onRetry, ...grid }: MediaProps) => {
  const handleRetry = () => {
    onLoad()
    onRetry()
  }
  return <DefaultMediaGrid {...grid} onRetry={handleRetry} />
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
