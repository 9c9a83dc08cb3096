/*
 * Chooses the buttons at the foot of a meetup by who looks at it and when. Nothing here keeps
 * state: `meetup` carries the facts about the guest, and `attendance` tells which request is
 * pending. A press doesn't join or leave by itself. It opens the step 'joining' or 'leaving'
 * through `open`, or asks a signed-out guest to sign up.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { navigate, promptSignUp } from '../../core/actions'
import type { Id } from '../../core/api'
import { EXPERIMENTAL } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { TextButton } from '../../ui/buttons/TextButton'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { getChallengeLayout } from '../challengeLayout'
import type { Attendance } from './useAttendance'

type Props = {
  meetup: MeetupEventProps
  attendance: Attendance
  /**
   * The ticket isn't a step of `attendance`, so the parent passes in how to show it.
   */
  onShowTicket: () => void
}

/** The bar at the foot of the page: guests join or leave the meetup, and the host opens the ticket scanner. */
export function AttendBar({ meetup, ...props }: Props) {
  // Hosts are handled before the time is looked at, so a host can still scan tickets after the
  // meetup is past, when guests get no bar.
  if (meetup.isHost) {
    return (
      !EXPERIMENTAL && (
        <Bar>
          <ScanButton id={meetup.id} />
        </Bar>
      )
    )
  }
  if (meetup.temporal_status === 'past') return null
  return (
    <Bar>
      <GuestButtons meetup={meetup} {...props} />
    </Bar>
  )
}

function Bar({ children }: { children: ReactNode }) {
  const { challengeLayout } = useWindow(getChallengeLayout)
  return (
    <View style={[challengeLayout.mainAction, styles.bar]}>
      <View style={styles.buttons}>{children}</View>
    </View>
  )
}

function GuestButtons({ meetup, attendance, onShowTicket }: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const { isSignedIn, status, ticketed, ticketImage, onMeetupInterest } = meetup
  const { isGoing, hasJoined, pending, open } = attendance
  // Checking in is final here: it disables both the button for leaving and the one for the ticket.
  const isCheckedIn = status === 'checked_in'

  // The order counts. `hasJoined` is tested first, so a guest who is also `isGoing` reads the
  // message of success instead of the offer to leave.
  const getLabel = () => {
    if (hasJoined) return 'common.attend_event.success'
    if (isGoing) return 'common.leave_event'
    return ticketed ? 'common.attend_event.ticket' : 'common.attend_event.non_ticket'
  }
  const handlePress = () => {
    if (isSignedIn) return open(isGoing ? 'leaving' : 'joining')
    // Without an account no sheet opens. The interest is passed on first, then the prompt appears.
    onMeetupInterest()
    dispatch(promptSignUp())
  }
  return (
    <>
      <TextButton
        fullWidth
        textSize="small"
        labelLineCount={2}
        label={t(getLabel())}
        variant={isGoing ? 'default' : 'black'}
        disabled={isCheckedIn || hasJoined}
        loading={pending !== undefined}
        style={styles.look}
        wrapStyle={styles.button}
        onPress={handlePress}
      />
      {isGoing && ticketImage && (
        <TextButton
          fullWidth
          textSize="small"
          label={t('discovery.meetups.ticket')}
          variant="black"
          icon="qr"
          disabled={isCheckedIn}
          style={styles.look}
          wrapStyle={styles.button}
          onPress={onShowTicket}
        />
      )}
    </>
  )
}

/** Leads the host to the camera that reads tickets. */
export function ScanButton({ id }: { id: Id }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  return (
    <TextButton
      fullWidth
      textSize="small"
      variant="black"
      icon="qr"
      label={t('discovery.meetups.hosting.scan_cta')}
      wrapStyle={styles.button}
      onPress={() => dispatch(navigate('MeetupTicketScan', { id }))}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  bar: { flex: 0 },
  buttons: { flex: 1, maxWidth: 560, flexDirection: 'row', gap: 2 * spacing },
  button: { flex: 1, width: 'auto' },
  /** Two labels may have to share the width. */
  look: { paddingHorizontal: 2 * spacing },
})
