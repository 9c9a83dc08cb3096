import { useEffect, useEffectEvent, useState } from 'react'
import { trackMeetup } from '../../core/analytics/trackMeetup'
import { useIsFocused } from '../../core/navigation/focus'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'

/** The sheet that shows, or the toast after leaving. */
type Step = 'main' | 'joining' | 'joinCompleted' | 'leaving' | 'leavingCompleted'

/** Milliseconds until the sheet opens by itself. */
const INVITATION_DELAY = 1000
/** Milliseconds that the service may need for a new ticket. */
const TICKET_DELAY = 1000
/** Milliseconds between two requests for a ticket that is due. */
const POLL_INTERVAL = 5000

/** The steps in which the user joins or leaves the meetup, and the sheets that belong to them. */
export function useAttendance(meetup: MeetupEventProps) {
  const { id, currentUserId, onJoin, onLeave } = meetup
  const [step, setStep] = useState<Step>('main')
  /** The request that the service hasn't answered yet. */
  const [pending, setPending] = useState<'join' | 'leave'>()
  const [hasJoined, setHasJoined] = useState(false)

  const track = (event: string, label: string) =>
    trackMeetup(id, event, { label, property: currentUserId ?? '' })

  const open = (sheet: 'joining' | 'leaving') => {
    if (sheet === 'joining') track('attend', 'attend')
    else track('leave', 'leave')
    setStep(sheet)
  }
  /** Sheets and the toast call this only after they have moved out, when another step may already show. */
  const close = (closed: Step) => setStep((held) => (held === closed ? 'main' : held))

  const join = () => {
    track('confirm', 'confirm-attend')
    setPending('join')
    onJoin({
      onSuccess: () => {
        setPending(undefined)
        setHasJoined(true)
        setStep('joinCompleted')
      },
      onReject: () => {
        setPending(undefined)
        close('joining')
      },
    })
  }
  const leave = () => {
    track('confleave', 'confirm-leave')
    setPending('leave')
    onLeave({
      onSuccess: () => {
        setPending(undefined)
        setStep('leavingCompleted')
      },
      onReject: () => {
        setPending(undefined)
        close('leaving')
      },
    })
  }

  useInvitation(meetup, () => open('joining'))
  // The state changes optimistically. Here, a change counts only once the service has confirmed it.
  const isGoing = pending ? pending === 'leave' : Boolean(meetup.joined)
  useTicket(meetup, isGoing && !pending, hasJoined)

  return { step, open, close, join, leave, pending, isGoing, hasJoined }
}

export type Attendance = ReturnType<typeof useAttendance>

/** Opens the sheet once for people who had pressed "join" before they signed in. */
function useInvitation({ autoJoin, onInvite }: MeetupEventProps, open: () => void) {
  const isFocused = useIsFocused()
  const isMeant = autoJoin && isFocused
  const handleTime = useEffectEvent(() => {
    onInvite()
    open()
  })
  useEffect(() => {
    if (!isMeant) return
    const timer = setTimeout(() => handleTime(), INVITATION_DELAY)
    return () => clearTimeout(timer)
  }, [isMeant])
}

/** Fetches the ticket of an attendee at each visit: the held one may have ended. If one is due, it polls for it. */
function useTicket(
  { status, temporal_status, ticketed, ticketImage, onGetTicket }: MeetupEventProps,
  isGoing: boolean,
  isNew: boolean,
) {
  const isMeant = useIsFocused() && isGoing
  const isDue = isMeant && !ticketImage && ticketed && temporal_status !== 'past'
  const ask = useEffectEvent(onGetTicket)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new status is a reason to ask again.
  useEffect(() => {
    if (!isMeant) return
    const timer = setTimeout(() => ask(), isNew ? TICKET_DELAY : 0)
    return () => clearTimeout(timer)
  }, [isMeant, status, isNew])
  useEffect(() => {
    if (!isDue) return
    const timer = setInterval(() => ask(), POLL_INTERVAL)
    return () => clearInterval(timer)
  }, [isDue])
}
