import { getMeDownloads } from '../core/actions'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { mapForScrollLoad } from '../state/lists/connectList'
import { EmptyState } from '../ui/loading/EmptyState'
import { MediaListScreen } from './MediaListScreen'

const Downloads = mapForScrollLoad('myDownloads', getMeDownloads)(DefaultMediaGrid)

/** What the signed-in user has downloaded. */
export default function DownloadsScreen() {
  const t = useTranslation()
  return (
    <MediaListScreen title={t('download.title')}>
      <Downloads empty={<EmptyState icon="download" text={t('download.no_downloads')} />} />
    </MediaListScreen>
  )
}
