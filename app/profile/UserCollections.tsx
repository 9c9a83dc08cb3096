import { useDispatch } from 'react-redux'
import { MediumCard } from '../collections/CollectionCardMedium'
import { CollectionList } from '../collections/CollectionList'
import { getUserCollections, getUserFeaturedUploads, getUserLikes, navigate } from '../core/actions'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import { mapForScrollLoad } from '../state/lists/connectList'
import type { SceneProps } from './CollapsingProfile'
import { useMediaCard } from './useMediaCard'

const Collections = mapForScrollLoad('userCollections', getUserCollections)(CollectionList)

/** The collections of another member, after their likes and featured uploads. */
export function UserCollections({ id, header, ...scene }: SceneProps & { id: Id }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const { style, onScroll, onScrollBeginDrag, setScrollRef } = scene
  return (
    <Collections
      id={id}
      style={style}
      onScroll={onScroll}
      onScrollBeginDrag={onScrollBeginDrag}
      setScrollRef={setScrollRef}
      empty={null}
      onRetryAll={() => {
        dispatch(getUserCollections(id))
        dispatch(getUserLikes(id))
        dispatch(getUserFeaturedUploads(id))
      }}
      renderedItems={[
        <MediumCard
          key="likes"
          title={t('user.likes')}
          {...useMediaCard('userLikes', id)}
          onPress={() => dispatch(navigate('UserLikes', { id }))}
        />,
        <MediumCard
          key="featuredUploads"
          hideIfEmpty
          title={t('user.featured_uploads')}
          {...useMediaCard('userFeaturedUploads', id)}
          onPress={() => dispatch(navigate('UserFeaturedUploads', { id }))}
        />,
      ]}
    >
      {header}
    </Collections>
  )
}
