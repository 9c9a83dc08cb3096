import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { connectMyMedia } from '../media/connectMyMedia'
import { SmallMediaCalcGrid } from '../media/grid/smallGrids'
import { connect } from '../state/connect'
import { connectMe } from '../state/users/connectMe'
import { canViewPosts } from '../state/users/me'
import { isLandscape } from '../state/window'
import { createTabs } from '../ui/tabs/createTabs'
import type { SceneOptions, SceneProps } from './CollapsingProfile'
import NoMedia from './NoMedia'
import { OwnProfile, type OwnProps } from './OwnProfile'
import { QuietTab } from './QuietTab'

const Media = connectMyMedia(SmallMediaCalcGrid)

const media = {
  key: 'media',
  icon: 'photo',
  title: 'translation:common.media',
  scene: ({ id: _, ...scene }: SceneProps) => <Media {...scene} empty={<NoMedia />} />,
} as const
const posts = {
  key: 'myPosts',
  icon: 'community',
  title: 'translation:common.posts',
  scene: (scene: SceneProps) => {
    const t = useTranslation()
    return <QuietTab {...scene} icon="community" text={t('user.no_posts.heading')} />
  },
} as const
const collections = {
  key: 'collections',
  icon: 'collection',
  title: 'translation:user.collections',
  scene: (scene: SceneProps) => {
    const t = useTranslation()
    return <QuietTab {...scene} icon="collection" text={t('user.collections')} />
  },
} as const
const stats = {
  key: 'stats',
  icon: 'statistics',
  title: 'translation:user.stats',
  scene: (scene: SceneProps) => {
    const t = useTranslation()
    return <QuietTab {...scene} icon="statistics" text={t('user.stats')} />
  },
} as const

const Content = connectMe(OwnProfile)
const WithPosts = createTabs<OwnProps, SceneOptions>(Content, [media, posts, collections, stats])
const WithoutPosts = createTabs<OwnProps, SceneOptions>(Content, [media, collections, stats])

type Props = ScreenProps & { isLandscape: boolean; canViewPosts: boolean }

/** The signed-in user's own page. */
export function ProfileScreen({ route, isLandscape, canViewPosts }: Props) {
  const Tabs = canViewPosts ? WithPosts : WithoutPosts
  return <Tabs params={route.params} isLandscape={isLandscape} />
}

export default connect((state) => ({
  isLandscape: isLandscape(state),
  canViewPosts: canViewPosts(state),
}))(ProfileScreen)
