import type { ComponentProps } from 'react'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { connectCuratedMedia } from '../state/media/connectCuratedMedia'
import { EmptyFeed } from './EmptyFeed'

type Props = ComponentProps<typeof DefaultMediaGrid> & { loadMore: () => void }

/** What the editors chose. */
export const TrendingMedia = connectCuratedMedia(({ loadMore, ...props }: Props) => {
  const t = useTranslation()
  return (
    <DefaultMediaGrid
      {...props}
      empty={
        <EmptyFeed
          icon="ios-images"
          text={t('home.trending_media.none')}
          onRetry={() => loadMore()}
        />
      }
    />
  )
})
