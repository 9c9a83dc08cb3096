import { useCallback } from 'react'
import { View } from 'react-native'
import { useDispatch } from 'react-redux'
import { getUserWithAll, leaveRoute } from '../core/actions'
import { useBackPress } from '../core/navigation/focus'
import type { ScreenProps } from '../core/navigation/screen'
import { useRecordHistory } from '../core/navigation/useRecordHistory'
import { connectUser } from '../state/users/connectUser'
import { Header } from '../ui/Header'
import { MissingRecord } from '../ui/loading/MissingRecord'
import { useIsGone } from '../ui/loading/useIsGone'
import { userLayout } from '../users/userLayout'
import { UserContent, type UserContentProps } from './UserContent'

/** Another member's page, and after it those of the people who are opened from there. */
export default function UserScreen({ route: { key, params } }: ScreenProps) {
  const id = String(params?.['id'] ?? '')
  const tab = params?.['tab']
  const dispatch = useDispatch()
  const goBack = useRecordHistory(key, id, getUserWithAll)

  const handleLeave = useCallback(() => void dispatch(leaveRoute(key)), [dispatch, key])
  const handleBack = useCallback(() => {
    if (!goBack()) handleLeave()
  }, [goBack, handleLeave])
  useBackPress(handleBack)

  return (
    // Each member begins at the top, with their media or the tab that was left there.
    <Member
      key={id}
      id={id}
      screenKey={`${key} ${id}`}
      activeTab={typeof tab === 'string' ? tab : undefined}
      onBack={handleBack}
      onLeave={handleLeave}
    />
  )
}

type MemberProps = Omit<UserContentProps, 'user'> &
  Partial<Pick<UserContentProps, 'user'>> & { screenKey: string }

const Member = connectUser(({ user, ...props }: MemberProps) => {
  const isGone = useIsGone('users', props.id)
  return user && !isGone ? (
    <UserContent {...props} user={user} />
  ) : (
    <View style={userLayout.container}>
      <Header dark light matchStatusBar onPressClose={props.onBack} />
      <MissingRecord darkMode kind="users" id={props.id} get={getUserWithAll} />
    </View>
  )
})
