/*
 * Plays through the load states on an empty list, a list of three cards and a bare LoadState on a
 * dark ground. All three get the same status and the same retry, so a button or a retry in one of
 * them changes them together.
 */
import { delay } from 'es-toolkit'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import type { LoadStatus } from '../../state/loadStatus'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { EmptyState, LoadState, PagedList, TextButton } from '../components'
import type { Group } from './group'

const states: readonly LoadStatus[] = ['loading', 'offline', 'failed', 'complete']
/**
 * The two lists are keyed by their number of items, 0 and 3, so this one mustn't be empty. Each
 * card is its own key and has to be unique.
 */
const cards = ['One', 'Two', 'Three']

/** The loading states of a list and a record, light and dark, with and without content. The first retry fails. */
function Loading() {
  const [status, setStatus] = useState<LoadStatus>('failed')
  const [tries, setTries] = useState(0)
  // tries is the count from the render in which the retry was pressed, so the test below still
  // sees the number before this retry, although setTries comes first.
  const handleRetry = async () => {
    setStatus('loading')
    await delay(1000)
    setTries(tries + 1)
    // At 0 tries the remainder is 0 and the retry fails; at 1 it is 1 and the retry completes; at
    // 2 it fails again, and so on by turns.
    setStatus(tries % 2 ? 'complete' : 'failed')
  }
  const paging = { status, onRetry: handleRetry }
  const empty = <EmptyState icon="ios-images" text="Nothing yet" />
  return (
    <>
      <View style={styles.row}>
        {states.map((state) => (
          <TextButton key={state} size="small" label={state} onPress={() => setStatus(state)} />
        ))}
      </View>
      {[[], cards].map((items) => (
        <PagedList
          key={items.length}
          {...paging}
          items={items}
          keyExtractor={(card) => card}
          renderItem={({ item }) => <Text style={styles.card}>{item}</Text>}
          empty={empty}
          style={styles.list}
        />
      ))}
      <View style={[styles.list, styles.dark]}>
        <LoadState {...paging} darkMode />
      </View>
    </>
  )
}

export const loading: Group = { name: 'Loading and failing', Group: Loading }

/**
 * dark is applied after list in the style array, so its background replaces the white one while
 * the height stays.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  list: { height: 320, backgroundColor: colors.white },
  dark: { backgroundColor: colors.neutralBlack },
  card: { ...font.bodyM, color: colors.textMain, padding: 2 * units.spacing },
})
