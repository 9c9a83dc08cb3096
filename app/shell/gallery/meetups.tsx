/*
 * Renders two gallery groups: one meetup as cards in several sizes, and toasts in several themes.
 * `Cards` asks the store for meetups and then hands the first id of the `meetupEvents` list to
 * each card, so the cards receive an id rather than the meetup itself. `Toasts` keeps the chosen
 * theme in local state, which the buttons set and the toast reads.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getMeetups } from '../../core/actions'
import { colors } from '../../core/colors'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import {
  MeetupEventCard,
  MeetupEventCardMedium,
  MeetupEventCardSmall,
  MeetupEventHeader,
  TextButton,
  ToastMessage,
} from '../components'
import type { Group } from './group'

/** The next meetup in the three sizes. */
function Cards() {
  const dispatch = useDispatch()
  // React takes what an effect returns as its cleanup, so `void` discards the result of
  // `dispatch`.
  useEffect(() => void dispatch(getMeetups()), [dispatch])
  const id = useSelector((state: AppState) => getItems(state, 'meetupEvents')[0])
  // `[0]` of an empty list is undefined, so the group stays blank until an id arrives.
  if (!id) return null
  return (
    <ScrollView horizontal>
      <MeetupEventCard id={id} />
      <MeetupEventCardMedium id={id} fixedWidth />
      <MeetupEventCardSmall id={id} fixedWidth />
    </ScrollView>
  )
}

/**
 * `as const` keeps the literal names, from which `Toasts` derives its state type. A name added
 * here becomes both a button and a permitted theme.
 */
const themes = ['success', 'information', 'alert'] as const

/** The messages that a host sees while scanning tickets. */
function Toasts() {
  const [theme, setTheme] = useState<(typeof themes)[number]>('success')
  return (
    <>
      <ScrollView horizontal>
        {themes.map((name) => (
          <TextButton key={name} size="small" label={name} onPress={() => setTheme(name)} />
        ))}
      </ScrollView>
      <View style={styles.entrance}>
        <MeetupEventHeader />
        <ToastMessage theme={theme} message={`This is a toast of the kind “${theme}”`} />
      </View>
    </>
  )
}

export const meetups: readonly Group[] = [
  { name: 'Meetups', Group: Cards },
  { name: 'Toasts', Group: Toasts },
]

const styles = StyleSheet.create({
  entrance: { height: 160, overflow: 'hidden', backgroundColor: colors.black },
})
