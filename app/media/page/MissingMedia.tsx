import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector, useStore } from 'react-redux'
import { type Action, clearAlert, getSingleMedia } from '../../core/actions'
import type { Id } from '../../core/api'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import { MissingRecord } from '../../ui/loading/MissingRecord'
import { MediaHeader } from './MediaHeader'
import { mediaLayout } from './mediaLayout'

/** The placeholder of a medium that is loading, or that can't be had. */
export function MissingMedia({ id, onBack }: { id: Id; onBack: () => void }) {
  const reason = useReason()
  return (
    <View style={mediaLayout.container}>
      <MediaHeader isLandscape={false} onBackPress={onBack} />
      <View style={styles.middle}>
        <MissingRecord darkMode kind="media" id={id} get={getSingleMedia} reason={reason} />
      </View>
    </View>
  )
}

/**
 * Why the medium can't be loaded: the text of an alert, which would disappear after a while. On unmount all these
 * alerts are cleared, so that the next sheet that shows them doesn't repeat them.
 */
function useReason() {
  const { dispatch, getState } = useStore<AppState, Action>()
  useEffect(
    () => () => {
      for (const _ of getAlerts(getState(), 'media')) dispatch(clearAlert('media', 0))
    },
    [dispatch, getState],
  )
  const text = useSelector((state: AppState) => getAlerts(state, 'media').at(-1)?.text)
  const [reason, setReason] = useState(text)
  if (text && text !== reason) setReason(text)
  return reason
}

const styles = StyleSheet.create({ middle: { flex: 1, width: '100%' } })
