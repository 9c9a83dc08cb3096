/*
 * Runs the page of one meetup and holds together its header, body, bar, sheets and toast. Two
 * states drive it: `shown` for the list or ticket opened from here, and the step in `attendance`
 * for joining and leaving. The bar and the sheets receive the same `attendance`, so a press in one
 * moves the others. Without a usable record, `MissingRecord` takes the place of the body and the
 * bar.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { CollectionHeader } from '../../collections/CollectionHeader'
import { back, getMeetupPage } from '../../core/actions'
import { trackEvent } from '../../core/analytics/track'
import type { Id } from '../../core/api'
import { useBackPress } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { connectMeetupEvent, type MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { connectMeetupEventUsers } from '../../state/events/connectMeetupEvents'
import { isLandscape } from '../../state/window'
import { MissingRecord } from '../../ui/loading/MissingRecord'
import { useIsGone } from '../../ui/loading/useIsGone'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { UserList } from '../../users/UserList'
import { AttendBar } from './AttendBar'
import { JoinedSheet, JoinSheet, LeaveMeetupSheet, TicketSheet } from './AttendSheets'
import { MeetupBody, SmallTitle } from './MeetupBody'
import { ToastMessage } from './ToastMessage'
import { getPageTimes } from './times'
import { useAttendance } from './useAttendance'

/**
 * The toast and the sheets stand outside the branch for a missing record, so they stay mounted
 * when the record disappears.
 */
function MeetupPage(meetup: MeetupEventProps) {
  const { id, title } = meetup
  const t = useTranslation()
  const dispatch = useDispatch()
  // One value for both parts, so they can't be open together: showing the ticket while the list is
  // open also closes the list.
  const [shown, setShown] = useState<'attendees' | 'ticket'>()
  const attendance = useAttendance(meetup)

  // Every opening is tracked with the meetup's id as its label; closing isn't tracked.
  const open = (part: 'attendees' | 'ticket', name: string, action: string) => {
    setShown(part)
    trackEvent({ name, category: 'meetup', action, label: id })
  }
  const hasList = shown === 'attendees'
  // Clears whatever is shown. The ticket's own `onClose` checks the held value first, so a late
  // call can't close the list.
  const closeList = () => setShown(undefined)
  // Follows the same rule as the header's back button: with the list open, going back closes the
  // list instead of leaving the page.
  useBackPress(closeList, hasList)

  // `close` names the step that ends. If the toast closes when the step is already 'joining',
  // `close('leavingCompleted')` changes nothing.
  const { step, close } = attendance
  // Counts even when a title is still held: either sign is enough to replace the body.
  const isGone = useIsGone('meetupEvents', id)
  return (
    <>
      <CollectionHeader
        title={title}
        subtitle={getPageTimes(t, meetup).day}
        onBackPress={() => (hasList ? closeList() : dispatch(back()))}
      />
      {title === undefined || isGone ? (
        <MissingRecord kind="meetupEvents" id={id} get={getMeetupPage} />
      ) : (
        <>
          {/* The list of attendees hides the page, but doesn't unmount it: it keeps its scroll position. */}
          <View style={[styles.body, hasList && styles.hidden]}>
            <MeetupBody
              meetup={meetup}
              isCovered={hasList}
              onShowAttendees={() =>
                open('attendees', 'meetup_screen_open_attendees', 'isUserList')
              }
            />
          </View>
          {hasList && <Attendees id={id} />}
          <AttendBar
            meetup={meetup}
            attendance={attendance}
            onShowTicket={() => open('ticket', 'meetup_screen_open_ticket', 'isShowingTicket')}
          />
        </>
      )}
      {step === 'leavingCompleted' && (
        <ToastMessage
          id="LEAVE_COMPLETE"
          theme="information"
          message={t('discovery.meetups.leaving.toast')}
          closeTimeout={3000}
          style={styles.toast}
          onClose={() => close('leavingCompleted')}
        />
      )}
      <JoinSheet meetup={meetup} attendance={attendance} />
      <JoinedSheet meetup={meetup} attendance={attendance} />
      <LeaveMeetupSheet attendance={attendance} />
      <TicketSheet
        meetup={meetup}
        isOpen={shown === 'ticket'}
        onClose={() => setShown((held) => (held === 'ticket' ? undefined : held))}
      />
    </>
  )
}

/**
 * The screen passes only an id; the wrapper supplies the other props.
 */
export default connectMeetupEvent(MeetupPage)

/**
 * Connected once, outside the components. Doing this during a render would create a new component
 * type each time and remount the list.
 */
const Users = connectMeetupEventUsers(UserList)

/**
 * Mounted only while the list is open, so its effect moves the focus at each opening.
 */
function Attendees({ id }: { id: Id }) {
  const t = useTranslation()
  const isOnSide = useSelector(isLandscape)
  const { isTablet } = useWindow()
  // One column only on a phone held upright. A tablet or landscape gets the grid, and the title's
  // padding changes from 2 to 1.5 spacings to match.
  const isSingle = !isOnSide && !isTablet
  // The view has a `tabIndex` of -1: code can focus it, but the Tab key skips it.
  const title = useRef<View>(null)
  // The button that opened the list is hidden now, so the keyboard focus moves to the title.
  useEffect(() => title.current?.focus(), [])
  return (
    <Users id={id} size="large" singleColumn={isSingle} empty={null}>
      <View ref={title} tabIndex={-1} style={styles.focused}>
        <SmallTitle
          text={t('common.attendees')}
          style={isSingle ? styles.listTitle : styles.gridTitle}
        />
      </View>
    </Users>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  hidden: { display: 'none' },
  /** The title takes the focus only as a starting point for the keyboard, and so has no focus ring. */
  focused: { outlineWidth: 0 },
  listTitle: { paddingHorizontal: 2 * units.spacing },
  /** Begins where the cards do. */
  gridTitle: { paddingHorizontal: 1.5 * units.spacing },
  /** Above the bar. */
  toast: { marginBottom: units.buttonHeight + 6 * units.spacing },
})
