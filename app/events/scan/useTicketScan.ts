import { maxBy } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { MEETUPEVENTS_CHECKIN_SEEN, MEETUPEVENTS_CHECKIN_SUBMIT } from '../../core/actions'
import type { Id } from '../../core/api'
import { useTranslation } from '../../core/texts/translation'
import { playHaptic } from '../../platform/haptics'
import type { AppState } from '../../state'
import { type CheckInRecord, getCheckIns } from '../../state/events/meetupEventCheckIn'
import { type ByKey, get } from '../../state/records'
import { getUserById } from '../../state/users/users'
import { getFullName } from '../../users/getFullName'
import type { Toast } from '../meetup/ToastMessage'
import { extractTicketToken } from './ticketCode'

/** Milliseconds from a read until the ticket is checked in, and until the camera looks again. */
const CHECK_IN_DELAY = 500
const SCAN_DELAY = 2000
/** Milliseconds for which a message can be read before the same code, which may still be in view, is taken again. */
const RESCAN_DELAY = 4000
/** The same before another guest's code is taken. The message takes one second of it to rise. */
const NEXT_SCAN_DELAY = 2000

const none: ByKey<CheckInRecord> = {}

/** Checks in the guests of the meetup `id`, one after the other, by the codes that the camera reads. */
export function useTicketScan(id: Id) {
  const dispatch = useDispatch()
  const t = useTranslation()
  const known = useSelector((state: AppState) => getCheckIns(state, id)) ?? none
  const [code, setCode] = useState<string>()
  const [toast, setToast] = useState<Toast>()
  /** Debounces a code that stays in view: `text` isn't taken again before `until`. */
  const last = useRef({ text: '', until: 0 })
  const toldAt = useRef(0)

  /** `of`: the code that the message is about, or its token. */
  const tell = (of: string, message: string, theme: Toast['theme']) => {
    setToast({ id: of, message, theme })
    toldAt.current = Date.now()
    if (last.current.text.endsWith(of)) last.current.until = toldAt.current + RESCAN_DELAY
  }
  const checkIn = useEffectEvent((text: string) => {
    playHaptic('impactLight')
    const token = extractTicketToken(text)
    if (!token) {
      tell(text, t('discovery.meetups.hosting.check_in.error'), 'alert')
    } else if (get(known, token)?.status === 'checked_in') {
      tell(text, t('discovery.meetups.hosting.check_in.info'), 'information')
    } else {
      dispatch({ type: MEETUPEVENTS_CHECKIN_SUBMIT, id, body: { ticket_token: token } })
    }
  })
  useEffect(() => {
    if (code === undefined) return
    const timers = [
      setTimeout(() => checkIn(code), CHECK_IN_DELAY),
      setTimeout(() => setCode(undefined), SCAN_DELAY),
    ]
    return () => timers.forEach(clearTimeout)
  }, [code])

  useNewResult(Object.values(known), tell)

  return {
    /** The camera is paused. */
    isBusy: code !== undefined,
    toast,
    onRead: (text: string) => {
      const { text: lastText, until } = last.current
      if (Date.now() < (text === lastText ? until : toldAt.current + NEXT_SCAN_DELAY)) return
      // The same code isn't taken again before its answer has come.
      last.current = { text, until: Number.POSITIVE_INFINITY }
      setCode(text)
      setToast(undefined)
    },
    onSeen: (ticket?: string) => {
      if (ticket && get(known, ticket)?.seen === false)
        dispatch({ type: MEETUPEVENTS_CHECKIN_SEEN, id, payload: { ticket } })
    },
  }
}

/** Reports the service's answers, except those from before the scanner was opened. */
function useNewResult(
  results: readonly CheckInRecord[],
  onResult: (ticket: string, message: string, theme: Toast['theme']) => void,
) {
  const t = useTranslation()
  const [openedAt] = useState(() => Date.now())
  const newest = maxBy(results, ({ checked_on }) => checked_on)
  const guest = useSelector((state: AppState) =>
    newest?.status === 'checked_in' ? getUserById(state, newest.user_id) : undefined,
  )
  const tell = useEffectEvent(({ ticket, status }: CheckInRecord) => {
    if (status === 'error')
      return onResult(ticket, t('discovery.meetups.hosting.check_in.error'), 'alert')
    const name = getFullName(guest) || t('common.user_name_default')
    onResult(ticket, t('discovery.meetups.hosting.check_in.success', { name }), 'success')
  })
  useEffect(() => {
    if (newest && !newest.seen && newest.checked_on >= openedAt) tell(newest)
  }, [newest, openedAt])
}
