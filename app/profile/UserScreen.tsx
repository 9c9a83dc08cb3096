import { useCallback } from 'react'
import { View } from 'react-native'
import { useDispatch } from 'react-redux'
import { back, getUserWithAll } from '../core/actions'
import { useBackPress } from '../core/navigation/focus'
import type { ScreenProps } from '../core/navigation/screen'
import { connectUser } from '../state/users/connectUser'
import { Header } from '../ui/Header'
import { MissingRecord } from '../ui/loading/MissingRecord'
import { useIsGone } from '../ui/loading/useIsGone'
import { userLayout } from '../users/userLayout'
import { UserContent, type UserContentProps } from './UserContent'

/** Another member's page. */
export default function UserScreen({ route: { key, params } }: ScreenProps) {
  const tab = params?.['tab']
  const dispatch = useDispatch()
  const handleBack = useCallback(() => void dispatch(back()), [dispatch])
  useBackPress(handleBack)

  return (
    <Member
      id={String(params?.['id'] ?? '')}
      screenKey={key}
      activeTab={typeof tab === 'string' ? tab : undefined}
      onBack={handleBack}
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
