import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { shallowEqual, useDispatch, useSelector } from 'react-redux'
import { curatedMedia } from '../../core/actions'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { getMediaById } from '../../state/media/media'
import { getCards } from '../../ui/layouts/cards'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { ChallengePreview } from '../components'
import type { Group } from './group'

const getSamples = (state: AppState) =>
  getItems(state, 'curatedMedia')
    .slice(0, 3)
    .flatMap((id) => getMediaById(state, id) ?? [])

function Previews() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(curatedMedia()), [dispatch])
  const media = useSelector(getSamples, shallowEqual)
  const { cardStyle } = useWindow(getCards)
  if (!media.length) return null
  return (
    <View style={styles.previews}>
      {[media, media.slice(0, 1)].map((shown) => (
        <View key={shown.length} style={cardStyle.preview}>
          <ChallengePreview media={shown} />
        </View>
      ))}
    </View>
  )
}

export const challenges: Group = { name: 'Challenges', Group: Previews }

const styles = StyleSheet.create({ previews: { gap: units.spacing } })
