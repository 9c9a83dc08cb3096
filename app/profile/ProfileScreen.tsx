import { PersonPosts } from '../community/feed/PersonPosts'
import type { ScreenProps } from '../core/navigation/screen'
import { connectMyMedia } from '../media/connectMyMedia'
import { SmallMediaCalcGrid } from '../media/grid/smallGrids'
import { connect } from '../state/connect'
import { connectMe } from '../state/users/connectMe'
import { canViewPosts, getCurrentUserId } from '../state/users/me'
import { isLandscape } from '../state/window'
import { UserStats } from '../stats/UserStats'
import { createTabs } from '../ui/tabs/createTabs'
import type { SceneOptions, SceneProps } from './CollapsingProfile'
import NoMedia from './NoMedia'
import { OwnProfile, type OwnProps } from './OwnProfile'
import { PersonalCollections } from './PersonalCollections'

const Media = connectMyMedia(SmallMediaCalcGrid)

/** The signed-in user's own page. */
const ProfileScreen = createTabs<OwnProps, SceneOptions>(connectMe(OwnProfile), [
  {
    key: 'media',
    icon: 'photo',
    title: 'translation:common.media',
    scene: ({ id: _, ...scene }: SceneProps) => <Media {...scene} empty={<NoMedia />} />,
  },
  {
    key: 'myPosts',
    icon: 'community',
    title: 'translation:common.posts',
    isShown: ({ canViewPosts }) => canViewPosts,
    scene: ({ id, ...scene }: SceneProps) => id && <PersonPosts {...scene} id={id} />,
  },
  {
    key: 'collections',
    icon: 'collection',
    title: 'translation:user.collections',
    scene: (scene: SceneProps) => <PersonalCollections {...scene} />,
  },
  {
    key: 'stats',
    icon: 'statistics',
    title: 'translation:user.stats',
    scene: (scene: SceneProps & OwnProps) => <UserStats {...scene} />,
  },
])

export default connect((state, { route }: ScreenProps) => ({
  params: route.params,
  // The route stays the same when another user signs in, who must not get this one's last tab.
  screenKey: `${route.key}-${getCurrentUserId(state)}`,
  isLandscape: isLandscape(state),
  canViewPosts: canViewPosts(state),
}))(ProfileScreen)
