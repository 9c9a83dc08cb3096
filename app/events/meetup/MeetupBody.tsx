/*
 * Lays out the scrolling content of a meetup's page from a single record: cover, description,
 * chips, organisers, place, date and the first attendees. The place is worked out once from the
 * location, and it decides both whether the map card shows and whether the date comes with a
 * calendar button. The full list of attendees belongs to the parent: a press here asks for it
 * through `onShowAttendees`, and the answer comes back as `isCovered`. That flag goes down to the
 * attendees' section, which uses its change from true to false to restore the keyboard focus.
 */
import { useEffect, useRef } from 'react'
import { ScrollView, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { EXPERIMENTAL } from '../../core/config'
import { useTranslation } from '../../core/texts/translation'
import { getGoogleStaticMapUrl } from '../../media/page/staticMap'
import { openWebPage } from '../../platform/webPage'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { mapItems } from '../../state/lists/connectList'
import { Button } from '../../ui/buttons/Button'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { Picture } from '../../ui/Picture'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import User from '../../users/UserBadge'
import { markdownStyles } from '../challengeLayout'
import { Section } from '../Section'
import { ScanButton } from './AttendBar'
import { CalendarButton } from './CalendarButton'
import { Chips } from './Chips'
import { MeetupPicture, useHasPicture } from './MeetupPicture'
import { getMapLink, getPlace } from './place'
import { getPageTimes } from './times'

type Props = {
  meetup: MeetupEventProps
  /** The list of all attendees shows in its place. */
  isCovered: boolean
  /**
   * Only asks for the full list. The parent opens it and then sets `isCovered`; nothing here
   * changes by itself.
   */
  onShowAttendees: () => void
}

/**
 * The description and the terms are joined by a blank line, which Markdown reads as a new
 * paragraph. Without a description the filter drops it, so the terms stand alone with no empty
 * lines before them.
 */
export function MeetupBody({ meetup, isCovered, onShowAttendees }: Props) {
  const t = useTranslation()
  const { id, description, organizers, location, temporal_status } = meetup
  // `undefined` unless name, city and country are all filled in. A location with just a name and a
  // city therefore gives no map, no link and no calendar button.
  const place = getPlace(location)
  // `dayAndTime` exists only if both the start and the time zone are valid. With a start but no
  // zone, the date section below is left out.
  const { dayAndTime } = getPageTimes(t, meetup)
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Cover {...meetup} />
      {EXPERIMENTAL && meetup.ticketed && (
        <Section>
          <ScanButton id={id} />
        </Section>
      )}
      <Section>
        <MarkdownView styles={markdownStyles}>
          {[description, t('discovery.meetups.terms')].filter(Boolean).join('\n\n')}
        </MarkdownView>
      </Section>
      <Chips meetup={meetup} />
      {organizers && organizers.length > 0 && (
        <Section>
          <SmallTitle text={t('discovery.meetups.organisers')} />
          <View style={styles.organizers}>
            {organizers.map((organizer) => (
              <User key={organizer.id} id={organizer.id} viewMode="grid" />
            ))}
          </View>
        </Section>
      )}
      {place && <Place place={place} />}
      {temporal_status !== 'past' && dayAndTime && (
        <Section>
          <SmallTitle text={t('discovery.meetups.date')} />
          <Text style={styles.large}>{dayAndTime}</Text>
          {place && <CalendarButton {...meetup} />}
        </Section>
      )}
      <Attendees id={id} isListOpen={isCovered} onShowAll={onShowAttendees} />
    </ScrollView>
  )
}

/** The height of the pictures. */
const HEIGHT = 250

/**
 * While a medium is still loading, `useHasPicture` is already true but `MeetupPicture` draws
 * nothing. The box then keeps its full height and grey ground, so the content below doesn't jump
 * when the picture arrives. A meetup with its own image gets no ground.
 */
function Cover({ image, medium_id }: MeetupEventProps) {
  // The box is as wide as the window, so this width and `HEIGHT` describe the area that a medium's
  // picture is fitted to.
  const { width } = useWindow()
  const hasPicture = useHasPicture({ image, medium_id })
  if (!hasPicture) return null
  return (
    <View style={[styles.picture, !image?.url && styles.ground]}>
      <MeetupPicture {...{ image, medium_id }} fit="contain" size={{ width, height: HEIGHT }} />
    </View>
  )
}

type SmallTitleProps = { text: string; style?: StyleProp<TextStyle> }

/**
 * The caller's `style` comes last, so it can override the defaults, such as the bottom margin.
 */
export const SmallTitle = ({ text, style }: SmallTitleProps) => (
  <Text accessibilityRole="header" style={[styles.smallTitle, style]}>
    {text}
  </Text>
)

/** The place of the meetup, with a picture of a map. A press opens the map itself. */
function Place({ place }: { place: NonNullable<ReturnType<typeof getPlace>> }) {
  // If this gives no address for a map, only the picture is left out; the row with the link stays.
  // The height matches that of the box around the picture.
  const map = getGoogleStaticMapUrl({ ...place, height: HEIGHT })
  return (
    <Section>
      <View style={styles.card}>
        {map && (
          <View style={[styles.picture, styles.ground]}>
            <Picture uri={map} />
          </View>
        )}
        <Button
          accessibilityRole="link"
          style={styles.row}
          onPress={() => openWebPage(getMapLink(place))}
        >
          <View style={styles.words}>
            <Text style={styles.large}>{`${place.city}, ${place.country}`}</Text>
            <Text style={styles.placeName}>{place.name}</Text>
          </View>
          <View style={styles.chevron}>
            <Icon name="chevronRight" size={units.size.icon.tiny} />
          </View>
        </Button>
      </View>
    </Section>
  )
}

/**
 * The most attendees shown in the section. Of 20 ids the first 8 show; of 5 all show, and the
 * button for the full list is there in both cases.
 */
const SHOWN = 8

/**
 * `MeetupBody` passes everything except `items`, which the `mapItems` wrapper supplies.
 */
type AttendeesProps = {
  id: Id
  items: readonly Id[]
  isListOpen: boolean
  onShowAll: () => void
}

/** The first attendees. Without any, the section is left out. */
const Attendees = mapItems('meetupEventUsers')(
  ({ items, isListOpen, onShowAll }: AttendeesProps) => {
    // All hooks run before the return for an empty list, so their order stays the same when the
    // first attendee arrives.
    const t = useTranslation()
    // Null while the section is left out, hence the `?.` where it is used.
    const button = useRef<View>(null)
    // The value of `isListOpen` at the previous run of the effect. It starts with the current
    // value, so mounting never moves the focus.
    const wasOpen = useRef(isListOpen)
    // When the list of all attendees closes, the keyboard focus returns to the button that opened it.
    useEffect(() => {
      // Opening takes the flag from false to true: no focus, and true is stored. Closing finds
      // true stored and false given, so the button gets the focus. An effect is needed because an
      // element under `display: none` can't take the focus on the web; by now the page shows
      // again.
      if (wasOpen.current && !isListOpen) button.current?.focus()
      // Must follow the comparison, which needs the old value.
      wasOpen.current = isListOpen
    }, [isListOpen])
    if (items.length === 0) return null
    return (
      <Section>
        <SmallTitle text={t('common.attendees')} />
        <View style={styles.attendees}>
          {items.slice(0, SHOWN).map((id) => (
            <User key={id} id={id} viewMode="meetup" />
          ))}
        </View>
        <TextButton
          ref={button}
          variant="outline"
          label={t('common.view_attendees')}
          icon="chevronRight"
          iconSize="tiny"
          iconColor={colors.black}
          style={styles.allAttendees}
          onPress={onShowAll}
        />
      </Section>
    )
  },
)

const { spacing } = units

/**
 * The card clips its content so that the map follows the rounded corners. `words` may shrink,
 * which leaves room for the chevron beside a long name.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 10 * spacing + units.size.bottomInset },
  picture: { width: '100%', height: HEIGHT },
  /** The placeholder of a picture. */
  ground: { backgroundColor: colors.neutral300 },
  organizers: { alignItems: 'flex-start', gap: spacing },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: units.borderRadiusMedium,
  },
  row: { justifyContent: 'space-between', gap: 2 * spacing, padding: 2 * spacing },
  words: { flexShrink: 1 },
  chevron: {
    ...centered,
    width: 50,
    height: 50,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutral300,
  },
  large: { ...font.headlineH4, color: colors.titleBlack2 },
  placeName: { ...font.bodyM, color: colors.textMain },
  smallTitle: {
    ...font.bodyS,
    color: colors.textGrey,
    marginBottom: spacing,
    textTransform: 'uppercase',
  },
  attendees: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing },
  allAttendees: { borderWidth: 0 },
})
