/*
 * Draws the sheets in which a guest joins a meetup, is congratulated, leaves it or shows the
 * ticket. The first three compare the one `step` of `attendance` with their own, so no two of them
 * are open together, and each passes its own step to `close`. Confirming calls `join` or `leave`,
 * and `pending` brings the progress back to the buttons. Joining, celebrating and the ticket share
 * the shape of `FullSheet`, while leaving has a lower sheet.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { TextButton } from '../../ui/buttons/TextButton'
import { ConfettiAnimation } from '../../ui/confetti/useConfetti'
import { Icon } from '../../ui/Icon'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { ScrollableModal } from '../../ui/modals/ScrollableModal'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { MeetupTicket } from './MeetupTicket'
import { getMapLink, getPlace } from './place'
import type { Attendance } from './useAttendance'

type Props = { meetup: MeetupEventProps; attendance: Attendance }

/** Asks before someone joins, and stays open until the service has answered. */
export function JoinSheet({ meetup: { title }, attendance }: Props) {
  const t = useTranslation()
  // `pending` names the request under way. The button compares it with 'join', so a pending
  // 'leave' doesn't make this one load.
  const { step, close, join, pending } = attendance
  return (
    <FullSheet
      isOpen={step === 'joining'}
      onClose={() => close('joining')}
      actions={
        <Choice
          confirm={t('common.confirm')}
          dismiss={t('common.go_back')}
          isPending={pending === 'join'}
          onConfirm={join}
          onDismiss={() => close('joining')}
        />
      }
    >
      <Icon name="ombrix" size={70} color={colors.black} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <MarkdownView styles={meetupMarkdown}>{t('discovery.meetups.terms_ticket')}</MarkdownView>
    </FullSheet>
  )
}

/** Celebrates that the user has joined. */
export function JoinedSheet({ meetup, attendance: { step, close } }: Props) {
  const t = useTranslation()
  // Without a place the row with the map link is left out, and the rest of the sheet stays as it
  // is.
  const place = getPlace(meetup.location)
  // The button and the sheet's own closing share this handler, so both end the step in the same
  // way.
  const handleClose = () => close('joinCompleted')
  return (
    <FullSheet
      isOpen={step === 'joinCompleted'}
      onClose={handleClose}
      actions={
        <TextButton fullWidth variant="black" label={t('common.continue')} onPress={handleClose} />
      }
      overlay={<Confetti />}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {t('discovery.meetups.confirmed.title')}
      </Text>
      <Text style={styles.text}>{t('discovery.meetups.confirmed.subtitle')}</Text>
      {place && (
        <View style={styles.place}>
          <Icon name="location" size={units.size.icon.small} />
          <LinkButton
            to={getMapLink(place)}
            label={[place.name, place.city, place.country].join(' ')}
            labelStyle={styles.link}
            labelLineCount={3}
            wrapStyle={styles.shrinking}
          />
        </View>
      )}
      {meetup.ticketed && (
        <View style={styles.note}>
          <Icon name="qr" size={units.size.icon.small} />
          <Text style={[styles.noteText, styles.shrinking]}>
            {t('discovery.meetups.confirmed.ticket')}
          </Text>
        </View>
      )}
    </FullSheet>
  )
}

/** The confetti covers the whole window, not only the sheet in its middle. */
function Confetti() {
  const { width, height } = useWindowDimensions()
  // `left` puts the edge of the box at the middle of its parent, and the margin pulls it back by
  // half a window. With a window of 400 and a centred parent of 360, the edge lands at 180 - 200 =
  // -20, just where the window begins. The negative `top` starts the box above its parent.
  const box = { top: -4 * spacing, left: '50%', marginLeft: -width / 2, width, height } as const
  return <ConfettiAnimation style={box}>{(overlay) => overlay}</ConfettiAnimation>
}

/** The visible height of the sheet. */
const LEAVE_HEIGHT = 300

/**
 * Asks before someone leaves the meetup. It needs nothing of the meetup itself, so it takes only
 * `attendance`.
 */
export function LeaveMeetupSheet({ attendance }: Pick<Props, 'attendance'>) {
  const t = useTranslation()
  // The sheet's position is counted from the top of the window, where 0 means full height. With a
  // window of 800 and a bottom inset of 20, it starts at 800 - 300 - 20 = 480 and shows 320.
  const { height } = useWindowDimensions()
  const { step, close, leave, pending } = attendance
  const handleClose = () => close('leaving')
  return (
    <ScrollableModal
      coverScreen
      isOpen={step === 'leaving'}
      initialPosition={height - LEAVE_HEIGHT - units.size.bottomInset}
      onClose={handleClose}
    >
      <View style={styles.leaving}>
        <View style={styles.question}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('discovery.meetups.leaving.title')}
          </Text>
        </View>
        <View style={styles.actions}>
          <Choice
            confirm={t('discovery.meetups.leaving.action')}
            dismiss={t('discovery.meetups.leaving.dismiss')}
            isPending={pending === 'leave'}
            onConfirm={leave}
            onDismiss={handleClose}
          />
        </View>
      </View>
    </ScrollableModal>
  )
}

/**
 * `confirm` and `dismiss` are labels that are translated already.
 */
type ChoiceProps = {
  confirm: string
  dismiss: string
  /** The service hasn't answered yet. */
  isPending: boolean
  onConfirm: () => void
  onDismiss: () => void
}

/**
 * The two answers to a question. While the request runs, the first button shows that it loads and
 * the second is disabled, so the question can't be dismissed with it before the answer is there.
 */
const Choice = ({ confirm, dismiss, isPending, onConfirm, onDismiss }: ChoiceProps) => (
  <>
    <TextButton fullWidth variant="black" label={confirm} loading={isPending} onPress={onConfirm} />
    <TextButton
      fullWidth
      variant="outline"
      label={dismiss}
      disabled={isPending}
      onPress={onDismiss}
    />
  </>
)

/**
 * Whoever renders the sheet holds `isOpen`, because showing the ticket is no step of `attendance`.
 */
type TicketProps = { meetup: MeetupEventProps; isOpen: boolean; onClose: () => void }

/**
 * Shows the ticket's picture. It doesn't check that there is one: the button in `AttendBar`
 * appears only for guests who are going and have a `ticketImage`.
 */
export function TicketSheet({ meetup: { ticketImage }, isOpen, onClose }: TicketProps) {
  const t = useTranslation()
  return (
    <FullSheet
      isOpen={isOpen}
      onClose={onClose}
      actions={
        <TextButton
          fullWidth
          variant="outline"
          label={t('common.close')}
          labelStyle={styles.closeLabel}
          style={styles.close}
          onPress={onClose}
        />
      }
    >
      <MeetupTicket picture={ticketImage} />
    </FullSheet>
  )
}

type FullSheetProps = {
  isOpen: boolean
  onClose: () => void
  /** Buttons that stay at the foot of the sheet. */
  actions: ReactNode
  /** Lies over the whole sheet. */
  overlay?: ReactNode
  /**
   * Stands in the middle while it fits, because the content grows to the height of the scroll
   * view, and scrolls once it is higher.
   */
  children: ReactNode
}

/** A sheet of full height, with what it says in its middle. */
const FullSheet = ({ isOpen, onClose, actions, overlay, children }: FullSheetProps) => (
  <ScrollableModal
    coverScreen
    isOpen={isOpen}
    initialPosition={0}
    onClose={onClose}
    render={({ gestureRef: _, setScrollRef, ...scroll }) => (
      <>
        <ScrollView {...scroll} ref={setScrollRef} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <View style={styles.actions}>{actions}</View>
        {overlay}
      </>
    )}
  />
)

/**
 * The components above use this constant, which works because they read it when they render, after
 * the module has loaded.
 */
const { spacing } = units

/**
 * `as const` keeps values such as 'center' as literal types. Widened to `string`, they would no
 * longer fit the style types.
 */
const meetupMarkdown = {
  paragraph: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
} as const

/**
 * `actions` adds the bottom inset to its padding, so the buttons keep clear of the screen's lower
 * edge.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * spacing,
    paddingBottom: 2 * spacing,
  },
  actions: { width: '100%', gap: spacing, paddingBottom: 2 * spacing + units.size.bottomInset },
  title: { ...font.headlineH3, color: colors.black, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing, maxWidth: '100%' },
  link: { ...font.bodyM, color: colors.black, textDecorationLine: 'underline' },
  shrinking: { flexShrink: 1 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * spacing,
    padding: 2 * spacing,
    borderRadius: units.borderRadius,
    backgroundColor: colors.greyBG,
  },
  noteText: { ...font.bodyS, color: colors.textMain },
  /** As high as the visible part of the sheet, so that the buttons stand at its foot as they do in the others. */
  leaving: { height: LEAVE_HEIGHT + units.size.bottomInset - units.modalPadding },
  question: { flex: 1, justifyContent: 'center', paddingBottom: units.modalPadding },
  close: { borderWidth: 1, borderColor: colors.greyBG, height: units.buttonHeight },
  closeLabel: { color: '#595959' },
})
