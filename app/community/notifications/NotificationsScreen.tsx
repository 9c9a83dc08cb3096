import { useEffect, useRef, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { ME_NOTIFICATIONS_SEEN, navigate } from '../../core/actions'
import { useIsFocused } from '../../core/navigation/focus'
import type { ScreenProps } from '../../core/navigation/screen'
import { useTranslation } from '../../core/texts/translation'
import { whenIdle } from '../../platform/idle'
import type { AppState } from '../../state'
import { getFeaturedCommunities } from '../../state/community/connectCommunityFeed'
import { hasNotifications } from '../../state/community/connectHasNotifications'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { Filter } from '../../ui/Filter'
import { EmptyState } from '../../ui/loading/EmptyState'
import { type CollapserProps, createCollapser } from '../../ui/scrolling/createCollapser'
import { MovingView } from '../../ui/scrolling/MovingView'
import { useLastTab } from '../../ui/tabs/useLastTab'
import { units } from '../../ui/theme/units'
import { usePageTitle } from '../../ui/usePageTitle'
import { EmptyGridCommunity } from './EmptyGridCommunity'
import { NotificationList, NotificationListCommunity } from './NotificationList'
import { notificationHeaderHeight, notificationLayout } from './notificationLayout'
import { StoryRows } from './StoryRows'

const allFilters = ['community', 'general'] as const
const generalOnly = ['general'] as const

const headerHeight = notificationHeaderHeight + units.buttonHeight

/** What has happened to the user's work, and what others have said. */
function NotificationsScreen({
  route,
  collapserTranslate,
  collapserOpacity,
  onScroll,
  show,
}: ScreenProps & CollapserProps) {
  const t = useTranslation()
  const dispatch = useDispatch()
  // After a sign-in, the communities load later than this screen. Once the tabs have appeared, they stay.
  const hasFeeds = useSelector((state: AppState) => getFeaturedCommunities(state).length > 0)
  const [hadFeeds, setHadFeeds] = useState(hasFeeds)
  if (hasFeeds && !hadFeeds) setHadFeeds(true)
  const filters = hadFeeds ? allFilters : generalOnly
  const [active = filters[0], setActive] = useLastTab(route.key)
  useSeenMark()
  usePageTitle(t('common.notifications'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list begins at its top.
  useEffect(show, [show, active])

  const list = { onScroll, contentContainerStyle: styles.list }
  return (
    <View style={notificationLayout.container}>
      <StatusBar translucent barStyle="dark-content" />
      <MovingView
        translateY={collapserTranslate}
        opacity={collapserOpacity}
        style={[notificationLayout.filter, styles.header]}
      >
        <View style={notificationLayout.statusBar} />
        <View style={notificationLayout.closeWrap}>
          <CloseButton icon="arrowLeft" style={notificationLayout.closeButton} />
        </View>
        <Filter active={active} filters={filters} setFilter={setActive} />
      </MovingView>
      {active === 'community' ? (
        <NotificationListCommunity
          {...list}
          empty={
            <EmptyGridCommunity
              title={t('notifications.community.none.title')}
              subtitle={t('notifications.community.none.subtitle')}
              actionLbl={t('notifications.community.none.action')}
              action={() => dispatch(navigate('Home'))}
            />
          }
        />
      ) : (
        <NotificationList
          {...list}
          header={<StoryRows />}
          empty={<EmptyState icon="notifications" text={t('notifications.none')} />}
        />
      )}
    </View>
  )
}

/** Milliseconds until new notifications count as seen. */
const SEEN_AFTER = 4000

/** Tells the service that the news was seen, a while after the screen came to the front. */
function useSeenMark() {
  const { dispatch, getState } = useStore<AppState>()
  const isFocused = useIsFocused()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    if (!isFocused || timer.current) return
    // The timer goes on when the user leaves the screen: a glance is enough.
    timer.current = setTimeout(() => {
      timer.current = undefined
      if (!hasNotifications(getState())) return
      const payload = new Date().toISOString()
      whenIdle(() => dispatch({ type: ME_NOTIFICATIONS_SEEN, payload, meta: { retry: true } }))
    }, SEEN_AFTER)
  }, [isFocused, dispatch, getState])
}

export default createCollapser(NotificationsScreen, headerHeight)

const styles = StyleSheet.create({
  header: { height: headerHeight },
  list: { paddingTop: headerHeight },
})
