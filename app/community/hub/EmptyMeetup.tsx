import { Image, StyleSheet, Text, View } from 'react-native'
import meetup from '../../assets/images/meetup.jpg'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { getSiteLink } from '../../core/webLinks'
import { LinkButton } from '../../ui/buttons/LinkButton'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/** Stands where no meetup is planned, and invites members to host one. */
export function EmptyMeetup() {
  const t = useTranslation()
  return (
    <View style={styles.card}>
      <Image source={meetup} accessible={false} style={styles.picture} />
      <Text style={styles.text}>{t('discovery.meetups.none_title')}</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {t('discovery.meetups.none_subtitle')}
      </Text>
      <Text style={styles.text}>{t('discovery.meetups.none_p1')}</Text>
      <Text style={styles.text}>{t('discovery.meetups.none_p2')}</Text>
      <LinkButton
        asButton
        variant="white"
        label={t('discovery.meetups.none_action')}
        to={getSiteLink('blog/news/how-to-host-ombrix-meetup')}
        wrapStyle={styles.action}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: units.controlsPaddingHoriz,
    padding: 3 * units.spacing,
    gap: units.spacing,
    alignItems: 'flex-start',
    overflow: 'hidden',
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.primary,
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', opacity: 0.2 },
  text: { ...font.bodyM, color: colors.white },
  title: { ...font.headlineH3, color: colors.white },
  action: { marginTop: units.spacing },
})
