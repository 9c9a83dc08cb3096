import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { clearError, getMe } from '../core/actions'
import { colors } from '../core/colors'
import type { ScreenProps } from '../core/navigation/screen'
import type { AppState } from '../state'
import { getFormError } from '../state/errors'
import type { LoadStatus } from '../state/loadStatus'
import { isConnected } from '../state/network'
import { Header } from '../ui/Header'
import { LoadState } from '../ui/loading/LoadState'
import EditMeForm from './EditMeForm'
import { MeAlerts } from './MeAlerts'
import { sections } from './sections'
import { useUndoOnLeaving } from './useUndoOnLeaving'

/** Edits the personal details, or the one part of the profile that `field` names. */
export default function ProfileEditScreen({ route }: ScreenProps) {
  const isLoaded = useSelector(({ me }: AppState) => me.id !== null)
  const section = sections.find(({ field }) => field === route.params?.['field'])
  useUndoOnLeaving()
  return (
    <View style={styles.screen}>
      <Header grey matchStatusBar />
      {isLoaded ? (
        <>
          <EditMeForm section={section} />
          <MeAlerts />
        </>
      ) : (
        <MissingProfile />
      )}
    </View>
  )
}

function MissingProfile() {
  const dispatch = useDispatch()
  const error = useSelector((state: AppState) => getFormError(state, 'me').error_messages?.[0])
  const isOnline = useSelector(isConnected)
  const load = useCallback(() => {
    dispatch(clearError('me'))
    dispatch(getMe())
  }, [dispatch])
  // The load at the start of the app may have failed.
  useEffect(load, [load])

  const loaded: LoadStatus = error ? 'failed' : 'loading'
  return <LoadState status={isOnline ? loaded : 'offline'} reason={error} onRetry={load} />
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
