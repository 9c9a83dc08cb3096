/*
 * Lays out a sideways row of chips that tell where and when a meetup is and let the user share it.
 * The chips for town and time depend on the meetup's data, while the one for sharing is always
 * there. `useMeetupLink` joins the sharing to its tracking, and its `isCopied` switches the icon
 * and label of that chip.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { trackEvent } from '../../core/analytics/track'
import { useTranslation } from '../../core/texts/translation'
import { getMeetupLink } from '../../core/webLinks'
import { openWebPage } from '../../platform/webPage'
import type { MeetupEventProps } from '../../state/events/connectMeetupEvent'
import { Button } from '../../ui/buttons/Button'
import { Icon } from '../../ui/Icon'
import { Strip } from '../../ui/scrolling/Strip'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { useSharing } from '../../ui/useSharing'
import { getChallengeLayout } from '../challengeLayout'
import { getMapLink, getPlace } from './place'
import { getPageTimes } from './times'

/** The town, the time and the link of a meetup, in one row. */
export function Chips({ meetup }: { meetup: MeetupEventProps }) {
  const t = useTranslation()
  const { challengeLayout: look } = useWindow(getChallengeLayout)
  const { isCopied, share } = useMeetupLink(meetup)
  // A meetup without a location gives two undefined names here, and so no town.
  const { city, country } = meetup.location ?? {}
  // With a place, the chip of the town is a link to the map. Without one, the same text stands in
  // a plain view that can't be pressed.
  const place = getPlace(meetup.location)
  const town = city && country && <Text style={look.socialItemLbl}>{`${city}, ${country}`}</Text>
  const { clock } = getPageTimes(t, meetup)
  return (
    <Strip>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={[look.stories, styles.chips]}
      >
        {place ? (
          <Button
            accessibilityRole="link"
            style={[look.socialItem, styles.chip]}
            onPress={() => openWebPage(getMapLink(place))}
          >
            {town}
          </Button>
        ) : (
          town && <View style={[look.socialItem, styles.chip]}>{town}</View>
        )}
        {clock && (
          <View style={[look.socialItem, styles.chip]}>
            <Text style={look.socialItemLbl}>{clock}</Text>
          </View>
        )}
        <Button style={[look.socialItem, styles.chip]} onPress={share}>
          <Icon name={isCopied ? 'tick' : 'share'} size={units.size.icon.tiny} />
          <Text style={look.socialItemLbl}>
            {t(isCopied ? 'download.action_copylink_done' : 'common.share_link')}
          </Text>
        </Button>
      </ScrollView>
    </Strip>
  )
}

function useMeetupLink({ slug = '', title }: MeetupEventProps) {
  const { isCopied, shareLink } = useSharing()
  const share = async () => {
    // The event is tracked only after `shareLink` has given a truthy result, so an attempt without
    // one isn't counted.
    if (!(await shareLink({ url: getMeetupLink(slug), title }))) return
    trackEvent({ name: 'meetup_share', category: 'meetup', action: 'share', label: slug })
  }
  return { isCopied, share }
}

/**
 * A scroll view grows into free height by default. `flexGrow: 0` holds the row at its 60.
 */
const styles = StyleSheet.create({
  row: { height: 60, flexGrow: 0 },
  chips: { alignItems: 'center' },
  chip: { gap: units.spacing },
})
