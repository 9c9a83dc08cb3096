import { useDispatch } from 'react-redux'
import { MediumCard } from '../collections/CollectionCardMedium'
import { CollectionList } from '../collections/CollectionList'
import { connectMyCollections } from '../collections/connectMyCollections'
import { MY_COLLECTIONS_GET_ALL, navigate } from '../core/actions'
import type { SceneProps } from './CollapsingProfile'
import { useMediaCard } from './useMediaCard'

const Collections = connectMyCollections(CollectionList)

/** The user's own collections, after their likes, downloads and featured uploads. */
export function PersonalCollections({ header, ...scene }: SceneProps) {
  const dispatch = useDispatch()
  const { style, onScroll, onScrollBeginDrag, setScrollRef } = scene
  return (
    <Collections
      style={style}
      onScroll={onScroll}
      onScrollBeginDrag={onScrollBeginDrag}
      setScrollRef={setScrollRef}
      empty={null}
      onRetryAll={() => dispatch({ type: MY_COLLECTIONS_GET_ALL })}
      renderedItems={[
        <MediumCard
          key="likes"
          title="translation:user.your_likes"
          {...useMediaCard('myLikes')}
          onPress={() => dispatch(navigate('Likes'))}
        />,
        <MediumCard
          key="downloads"
          private
          title="translation:user.your_downloads"
          {...useMediaCard('myDownloads')}
          onPress={() => dispatch(navigate('Downloads'))}
        />,
        <MediumCard
          key="featuredUploads"
          hideIfEmpty
          title="translation:user.your_featured_uploads"
          {...useMediaCard('myFeaturedUploads')}
          onPress={() => dispatch(navigate('FeaturedUploads'))}
        />,
      ]}
    >
      {header}
    </Collections>
  )
}
