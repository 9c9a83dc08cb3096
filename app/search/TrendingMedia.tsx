import type { ComponentProps } from 'react'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { connectCuratedMedia } from '../state/media/connectCuratedMedia'
import { EmptyState } from '../ui/loading/EmptyState'

/** The media that our editors have chosen. */
export const TrendingMedia = connectCuratedMedia(
  (props: ComponentProps<typeof DefaultMediaGrid>) => {
    const t = useTranslation()
    const empty = <EmptyState icon="media" text={t('home.trending_media.none')} />
    return <DefaultMediaGrid {...props} empty={empty} />
  },
)
