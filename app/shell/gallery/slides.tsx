import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { curatedMedia } from '../../core/actions'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { RandomRow } from '../../stats/stories/kit/RandomRow'
import { Rising } from '../../stats/stories/kit/Rising'
import { slideStyles } from '../../stats/stories/kit/slideStyles'
import { TiltedRows } from '../../stats/stories/kit/TiltedRows'
import type { Group } from './group'

function Slides() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(curatedMedia()), [dispatch])
  const ids = useSelector((state: AppState) => getItems(state, 'curatedMedia'))
  return (
    <>
      <View style={styles.slide}>
        <View style={slideStyles.wrap}>
          <TiltedRows ids={ids} />
          <View style={slideStyles.contentOuter}>
            <Rising>
              <Text style={slideStyles.headline}>A headline</Text>
            </Rising>
            <Rising delay={200}>
              <Text style={slideStyles.content}>And what it is about</Text>
            </Rising>
          </View>
        </View>
      </View>
      <View style={styles.slide}>
        <View style={slideStyles.wrap}>
          <RandomRow ids={ids} itemWidth={207} itemHeight={310} />
        </View>
      </View>
    </>
  )
}

export const slides: Group = { name: 'Slides of a story', Group: Slides }

const styles = StyleSheet.create({
  slide: { width: '100%', height: 700, backgroundColor: colors.blacker, overflow: 'hidden' },
})
