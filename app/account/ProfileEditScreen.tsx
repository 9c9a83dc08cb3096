import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import type { ScreenProps } from '../core/navigation/screen'
import { hasProfile } from '../state/users/me'
import { Header } from '../ui/Header'
import EditMeForm from './EditMeForm'
import { MeAlerts } from './MeAlerts'
import { MissingProfile } from './MissingProfile'
import { sections } from './sections'
import { useUndoOnLeaving } from './useUndoOnLeaving'
import { useUnsavedEdits } from './useUnsavedEdits'

/** Edits the personal details, or the one part of the profile that `field` names. */
export default function ProfileEditScreen({ route }: ScreenProps) {
  const isLoaded = useSelector(hasProfile)
  const section = sections.find(({ field }) => field === route.params?.['field'])
  useUndoOnLeaving()
  useUnsavedEdits(section?.field)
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

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } })
