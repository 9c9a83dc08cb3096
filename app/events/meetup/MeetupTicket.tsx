/*
 * Shows the user's first name from the store, the picture of the ticket's code in a frame, and
 * instructions below it. The parent supplies the picture, and until it does nothing is drawn.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { Picture } from '../../ui/Picture'
import { font, MINIMUM_FONT_SCALE } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/** The user's own ticket: the host scans its code at the entrance. */
export function MeetupTicket({ picture }: { picture?: string | null }) {
  const t = useTranslation()
  // Sets the gap above the frame to 6% of the window's height, such as 48 for a height of 800.
  const { height } = useWindowDimensions()
  const name = useSelector((state: AppState) => state.me.attributes.first_name)
  // Null, `undefined` and an empty string all end here, after the hooks have run.
  if (!picture) return null
  return (
    <View style={styles.ticket}>
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={MINIMUM_FONT_SCALE}
        style={styles.name}
      >
        {name}
      </Text>
      <View style={[styles.frame, { marginTop: 0.06 * height }]}>
        <View style={styles.code}>
          <Picture uri={picture} label={t('discovery.meetups.ticket')} fit="contain" />
        </View>
      </View>
      <Text style={styles.hint}>{t('discovery.meetups.ticket_instructions')}</Text>
    </View>
  )
}

/**
 * Shared by the frame and the hint, so the instructions wrap at the frame's width.
 */
const SIZE = 264

/**
 * The code fills what the padding and the border leave: 264 less 2 for the border and less
 * `cardSpacing` twice.
 */
const styles = StyleSheet.create({
  ticket: { width: '100%', alignItems: 'center' },
  name: { ...font.headlineH1, color: colors.black, textAlign: 'center' },
  frame: {
    width: SIZE,
    height: SIZE,
    marginBottom: 3 * units.spacing,
    padding: units.cardSpacing,
    borderWidth: 1,
    borderColor: colors.greyBG,
    borderRadius: units.borderRadiusMax,
  },
  code: { flex: 1 },
  hint: { ...font.bodyS, width: SIZE, color: '#8C8C8C', textAlign: 'center' },
})
