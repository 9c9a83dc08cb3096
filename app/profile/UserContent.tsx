import { type ComponentType, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { PersonPosts } from '../community/feed/PersonPosts'
import { getUserMedia } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import type { Id, UserAttributes } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { GridWithout } from '../media/grid/GridFrame'
import { SmallMediaCalcGrid } from '../media/grid/smallGrids'
import type { AppState } from '../state'
import { mapForScrollLoad } from '../state/lists/connectList'
import { isUserBlocked } from '../state/users/blockedUsers'
import { isLandscape as getIsLandscape } from '../state/window'
import { UserStats } from '../stats/UserStats'
import { TextButton } from '../ui/buttons/TextButton'
import type { IconName } from '../ui/Icon'
import { EmptyState } from '../ui/loading/EmptyState'
import { OverlayBoundary } from '../ui/OverlayBoundary'
import { createTabs, type TabsProps } from '../ui/tabs/createTabs'
import { units } from '../ui/theme/units'
import { usePageTitle } from '../ui/usePageTitle'
import { CompactNameBanner } from '../users/CompactNameBanner'
import { getFullName } from '../users/getFullName'
import UserActionSheet from '../users/UserActionSheet'
import { UserProfile } from '../users/UserProfile'
import { CollapsingProfile, type SceneOptions, type SceneProps } from './CollapsingProfile'
import { getTotal } from './getTotal'
import { UserCollections } from './UserCollections'

export type UserContentProps = {
  id: Id
  user: Readonly<Partial<UserAttributes>>
  currentUserId: Id | null
  canViewPosts: boolean
  postsCount?: number
  follow: (id: Id) => void
  /** The tab that a link asked for. */
  activeTab?: string
  onBack: () => void
}

type Props = UserContentProps & TabsProps<SceneOptions>

function Content({ id, user, currentUserId, follow, onBack, ...props }: Props) {
  const t = useTranslation()
  const isLandscape = useSelector(getIsLandscape)
  const [isActing, setIsActing] = useState(false)
  useTabs(user, props)
  usePageTitle(getFullName(user))

  const handleActions = () => {
    setIsActing(true)
    trackEvent({
      name: 'user_screen_open_actions',
      category: 'user',
      action: 'isActing',
      label: id,
    })
  }
  const close = () => setIsActing(false)

  // Nobody follows, blocks or reports themselves.
  const isOther = id !== currentUserId
  return (
    <CollapsingProfile
      {...props}
      id={id}
      isLandscape={isLandscape}
      block={<UserProfile id={id} user={user} withActions withSocial withStats />}
      name={isOther && <CompactNameBanner attrs={user} isLandscape={isLandscape} />}
      menu={
        isOther && (
          <TextButton
            accessibilityLabel={t('user_actions.title')}
            label=""
            size="small"
            variant="darkGrey"
            haptic="impactLight"
            icon="dotMenu"
            iconColor={colors.white}
            style={styles.menu}
            onPress={handleActions}
          />
        )
      }
      actions={
        isOther && (
          <TextButton
            aria-pressed={user.following ?? false}
            label={t(user.following ? 'common.followed' : 'common.follow')}
            labelAdjustFontSizeToFit
            size="small"
            variant="darkGrey"
            style={styles.follow}
            onPress={() => follow(id)}
          />
        )
      }
      onBack={onBack}
    >
      {isActing && (
        <OverlayBoundary onClose={close}>
          <UserActionSheet id={id} onClose={close} onLeave={onBack} />
        </OverlayBoundary>
      )}
    </CollapsingProfile>
  )
}

type Tabs = Pick<Props, 'index' | 'routes' | 'updateActiveKey' | 'updateLabel'> &
  Pick<Props, 'activeTab' | 'postsCount'>

/** Updates the totals on the tabs, and opens the collections in place of an empty tab. */
function useTabs({ media_count, collections_count = 0 }: Props['user'], tabs: Tabs) {
  const { index, routes, activeTab, postsCount, updateActiveKey, updateLabel } = tabs
  const key = routes[index]?.key

  useEffect(() => {
    updateLabel(getTotal('media', media_count))
    updateLabel(getTotal('userPosts', postsCount))
    updateLabel(getTotal('collections', collections_count + PERSONAL_CARDS))
  }, [updateLabel, media_count, postsCount, collections_count])

  const isEmpty =
    (key === 'media' && media_count === 0) || (key === 'userPosts' && postsCount === 0)
  useEffect(() => {
    if (isEmpty) updateActiveKey('collections')
  }, [updateActiveKey, isEmpty])

  // This effect runs after the one above, so that the tab of a link wins, even if the first tab is empty.
  useEffect(() => {
    if (activeTab) updateActiveKey(activeTab)
  }, [updateActiveKey, activeTab])
}

/** The likes and the featured uploads. */
const PERSONAL_CARDS = 2

const UserMedia = mapForScrollLoad('userMedia', getUserMedia)(SmallMediaCalcGrid)

type MemberScene = SceneProps & { id: Id }

/** Says that a member is blocked, in place of a list that would load page after page and show none of them. */
function unlessBlocked(icon: IconName, List: ComponentType<MemberScene>) {
  return function MemberList(scene: MemberScene) {
    const t = useTranslation()
    const isBlocked = useSelector((state: AppState) => isUserBlocked(state, scene.id))
    if (!isBlocked) return <List {...scene} />
    const empty = <EmptyState icon={icon} text={t('media.actions.block_user_info')} />
    return <GridWithout {...scene} status="complete" onRetry={() => {}} empty={empty} />
  }
}

export const UserContent = createTabs<UserContentProps, SceneOptions>(Content, [
  {
    key: 'media',
    icon: 'photo',
    title: 'translation:common.media',
    scene: unlessBlocked('photo', function Media(scene) {
      const t = useTranslation()
      return (
        <UserMedia {...scene} empty={<EmptyState icon="photo" text={t('upload.no_uploads')} />} />
      )
    }),
  },
  {
    key: 'userPosts',
    icon: 'community',
    title: 'translation:common.posts',
    isShown: ({ canViewPosts }) => canViewPosts,
    scene: unlessBlocked('community', PersonPosts),
  },
  {
    key: 'collections',
    icon: 'collection',
    title: 'translation:user.collections',
    scene: UserCollections,
  },
  {
    key: 'stats',
    icon: 'statistics',
    title: 'translation:user.stats',
    scene: (scene: SceneProps & UserContentProps) => <UserStats {...scene} />,
  },
])

const styles = StyleSheet.create({
  menu: { paddingHorizontal: 12, marginRight: 12 },
  /** Leaves room for the name. */
  follow: { paddingHorizontal: 2 * units.spacing },
})
