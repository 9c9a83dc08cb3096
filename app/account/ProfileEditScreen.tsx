import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getMe, undoMe } from '../core/actions'
import { colors } from '../core/colors'
import { useIsFocused } from '../core/navigation/focus'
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

/** Edits the personal details, or the one part of the profile that `field` names. */
export default function ProfileEditScreen({ route }: ScreenProps) {
  const isLoaded = useSelector(({ me }: AppState) => me.id !== null)
  const section = sections.find(({ field }) => field === route.params?.['field'])
  useUndoOnLeaving()
  return (
    <View style={styles.screen}>
      <Header grey matchStatusBar />
      {isLoaded ? <EditMeForm section={section} /> : <MissingProfile />}
      <MeAlerts />
    </View>
  )
}

/** What was refused or never saved must neither stay on show nor go out with the next change. */
function useUndoOnLeaving() {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) return () => void dispatch(undoMe())
  }, [isFocused, dispatch])
}

function MissingProfile() {
  const dispatch = useDispatch()
  const status = useSelector((state: AppState): LoadStatus => {
    if (!isConnected(state)) return 'offline'
    return getFormError(state, 'me').error_messages?.length ? 'failed' : 'loading'
  })
  return <LoadState status={status} onRetry={() => dispatch(getMe())} />
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
