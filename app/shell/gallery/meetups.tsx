import { useEffect } from 'react'
import { ScrollView } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getMeetups } from '../../core/actions'
import type { AppState } from '../../state'
import { getItems } from '../../state/lists/listView'
import { MeetupEventCard, MeetupEventCardMedium, MeetupEventCardSmall } from '../components'
import type { Group } from './group'

/** The next meetup in the three sizes. */
function Cards() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(getMeetups()), [dispatch])
  const id = useSelector((state: AppState) => getItems(state, 'meetupEvents')[0])
  if (!id) return null
  return (
    <ScrollView horizontal>
      <MeetupEventCard id={id} />
      <MeetupEventCardMedium id={id} fixedWidth />
      <MeetupEventCardSmall id={id} fixedWidth />
    </ScrollView>
  )
}

export const meetups: Group = { name: 'Meetups', Group: Cards }
