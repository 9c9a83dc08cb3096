import { useDispatch } from 'react-redux'
import { AUTH_OUT } from '../core/actions'
import type { ScreenProps } from '../core/navigation/screen'
import { useTranslation } from '../core/texts/translation'
import { connectMyMedia } from '../media/connectMyMedia'
import { SmallMediaCalcGrid } from '../media/grid/smallGrids'
import { connect } from '../state/connect'
import { connectMe, type Me } from '../state/users/connectMe'
import { canViewPosts } from '../state/users/me'
import { TextButton } from '../ui/buttons/TextButton'
import { createTabs, type TabsProps } from '../ui/tabs/createTabs'
import { UserBadge } from '../users/UserBadge'
import { CollapsingProfile, type SceneOptions, type SceneProps } from './CollapsingProfile'
import { QuietTab } from './QuietTab'

type Own = Pick<ScreenProps, 'route'> & { isLandscape: boolean }
type Props = Own & Me & TabsProps<SceneOptions>

function Profile({ attrs, id, isLandscape, ...tabs }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  return (
    <CollapsingProfile
      {...tabs}
      id={id}
      isMe
      isLandscape={isLandscape}
      block={<UserBadge viewMode="card" user={attrs} showFollowButton={false} />}
      name={<UserBadge viewMode="nav" user={attrs} showFollowButton={false} />}
      actions={
        <TextButton
          size="small"
          label={t('settings.logout')}
          onPress={() => dispatch({ type: AUTH_OUT })}
        />
      }
    />
  )
}

const MyMedia = connectMyMedia(SmallMediaCalcGrid)

const media = {
  key: 'media',
  icon: 'photo',
  title: 'translation:common.media',
  scene: ({ id: _, ...scene }: SceneProps) => <MyMedia {...scene} />,
} as const
const posts = {
  key: 'myPosts',
  icon: 'community',
  title: 'translation:common.posts',
  scene: function Scene(props: SceneProps) {
    const t = useTranslation()
    return <QuietTab {...props} icon="community" text={t('common.posts')} />
  },
} as const
const collections = {
  key: 'collections',
  icon: 'collection',
  title: 'translation:user.collections',
  scene: function Scene(props: SceneProps) {
    const t = useTranslation()
    return <QuietTab {...props} icon="collection" text={t('user.collections')} />
  },
} as const
const stats = {
  key: 'stats',
  icon: 'statistics',
  title: 'translation:user.stats',
  scene: function Scene(props: SceneProps) {
    const t = useTranslation()
    return <QuietTab {...props} icon="statistics" text={t('user.stats')} />
  },
} as const

const ConnectedProfile = connectMe(Profile)
const WithPosts = createTabs<Own, SceneOptions>(ConnectedProfile, [
  media,
  posts,
  collections,
  stats,
])
const WithoutPosts = createTabs<Own, SceneOptions>(ConnectedProfile, [media, collections, stats])

type ScreenOwn = Own & { canViewPosts: boolean }

const MeScreen = ({ canViewPosts, ...props }: ScreenOwn) =>
  canViewPosts ? <WithPosts {...props} /> : <WithoutPosts {...props} />

export default connect((state) => ({
  isLandscape: state.window.isLandscape,
  canViewPosts: canViewPosts(state),
}))(MeScreen)
