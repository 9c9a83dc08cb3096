/*
 * Saves a meetup to the device's calendar or removes it, with one button that changes its meaning.
 * `access` is local state, while `calendarRef` belongs to the meetup and changes through its two
 * callbacks. A press asks for access if that is still undetermined, then removes the entry if
 * there is a reference and adds one if not. Once access is denied, the button leads to the
 * settings instead.
 */
import { useEffect, useState } from 'react'
import { Linking, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import {
  addToCalendar,
  askForCalendar,
  type CalendarAccess,
  getCalendarAccess,
  removeFromCalendar,
} from '../../platform/calendar'
import { showDialog } from '../../platform/dialog'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getCalendarTimes } from './times'

/** Puts the meetup into the device's calendar, and takes it out again. */
export function CalendarButton(meetup: MeetupEventProps) {
  const t = useTranslation()
  const { id, title = '', location, calendarRef, onCalendarSet, onCalendarRemove } = meetup
  // Undefined until the first answer is there, and also if asking fails. A press then goes
  // straight to saving or removing.
  const [access, setAccess] = useState<CalendarAccess>()
  const [isBusy, setIsBusy] = useState(false)
  useEffect(() => {
    // If this fails, saving to the calendar will show whether the app may.
    getCalendarAccess().then(setAccess, () => {})
  }, [])

  const tell = (heading: string, message: string) =>
    showDialog(heading, message, [{ text: t('common.ok') }])

  const add = async () => {
    // The `uid` is built from the id alone, so a new title or time doesn't change it. `||` also
    // passes over an empty name, which `??` would keep.
    const entry = {
      uid: `meetup-${id}@ombrix`,
      title,
      location: location?.name || location?.description || '',
      ...getCalendarTimes(meetup),
    }
    try {
      const added = await addToCalendar(entry)
      // Not saved, yet no error: end quietly, store no reference and go on offering to add the
      // meetup.
      if (!added.isSaved) return
      onCalendarSet(added.reference)
      tell(t('discovery.meetups.calendar.success'), t('discovery.meetups.calendar.saved'))
    } catch (error) {
      console.warn('The meetup is not in the calendar:', error)
      tell(t('discovery.meetups.calendar.error'), t('discovery.meetups.calendar.save_failed'))
    }
  }
  const remove = async (reference: string) => {
    try {
      await removeFromCalendar(reference)
      // The reference goes only after the entry has. If removing fails, it stays, and the user can
      // try again.
      onCalendarRemove()
    } catch (error) {
      console.warn('The meetup is still in the calendar:', error)
      tell(t('discovery.meetups.calendar.error'), t('discovery.meetups.calendar.remove_failed'))
    }
  }
  const handlePress = async () => {
    if (access === 'denied') return Linking.openSettings()
    setIsBusy(true)
    // Go on even after a refusal: without access the next step fails, and says so.
    if (access === 'undetermined') await askForCalendar().then(setAccess, () => {})
    // Both functions catch the calendar's errors themselves, so a failure there still reaches the
    // next line and the button stops loading.
    await (calendarRef ? remove(calendarRef) : add())
    setIsBusy(false)
  }

  const label = calendarRef ? 'common.remove_calendar' : 'common.add_calendar'
  return (
    <View style={styles.block}>
      <TextButton
        fullWidth
        variant="black"
        label={t(access === 'denied' ? 'common.open_settings' : label)}
        style={styles.button}
        loading={isBusy}
        onPress={handlePress}
      />
      {access === 'denied' && (
        <View style={styles.note}>
          <Icon name="close" size={22} color={colors.strawberry} />
          <Text style={styles.text}>{t('common.permission_calendar')}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginTop: 2 * units.spacing, gap: units.spacing },
  /** Small screens have no room for the label beside the usual padding. */
  button: { paddingHorizontal: 2 * units.spacing },
  note: { flexDirection: 'row', alignItems: 'center', gap: units.spacing },
  text: { ...font.bodyS, flexShrink: 1, color: colors.textMain },
})
