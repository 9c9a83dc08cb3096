/*
 * Draws a heading and a sideways scrolling row of round buttons, one for each way to share a
 * medium. A press only calls back: `onShare` gets the key of the app, and the link button calls
 * `onShareLink`. No state is kept here, so progress has to come back from the caller through
 * `waiting`, which turns the button with the same key into a disabled spinner.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { ShareTarget } from '../../core/actions'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { ShareApp } from '../../platform/share.types'
import { Button } from '../../ui/buttons/Button'
import { Icon, type IconName } from '../../ui/Icon'
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { RadiusValues, units } from '../../ui/theme/units'

/**
 * When `waiting` is 'file', no button here spins, because none of them has that key. The link
 * button is never given a loading state.
 */
type Props = {
  isVideo: boolean
  /** The target that waits for the downloaded file. */
  waiting?: ShareTarget | 'file'
  onShare: (app: ShareApp) => void
  onShareLink: () => void
}

/** The apps that take a medium at one press. */
export function ShareTargets({ isVideo, waiting, onShare, onShareLink }: Props) {
  const t = useTranslation()
  // Uses one key for both directions: `app` is what `onShare` receives and what `waiting` is
  // compared with, so the spinner appears on the button whose press is being served.
  const target = (app: ShareApp, title: string, icon: IconName, size?: number) => (
    <ShareButton
      title={title}
      icon={icon}
      size={size}
      isLoading={waiting === app}
      onPress={() => onShare(app)}
    />
  )
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {t('download.app_links_title')}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {target('plimo', t('download.app_links_plimo'), 'plimo', wellSize)}
        {target('ig_feed', t('common.instagram'), 'instagram')}
        {target('ig_story', t('download.app_links_igstories'), 'instagram')}
        {isVideo &&
          target(
            'facebook_reels',
            t('download.app_links_fbreels'),
            'facebookReels',
            units.size.icon.xlarge,
          )}
        <ShareButton title={t('common.share_link')} icon="share" onPress={onShareLink} />
      </ScrollView>
    </>
  )
}

type ButtonProps = {
  title: string
  icon: IconName
  size?: number
  isLoading?: boolean
  onPress: () => void
}

/**
 * The spinner takes the place of the icon inside the same fixed well, so the row doesn't shift
 * when loading begins. Disabling the button at that time keeps a second press from starting the
 * same share again.
 */
const ShareButton = ({ title, icon, size, isLoading = false, onPress }: ButtonProps) => (
  <Button disabled={isLoading} aria-busy={isLoading} style={styles.target} onPress={onPress}>
    <View style={styles.well}>
      {isLoading ? <Spinner size="small" /> : <Icon name={icon} size={size} color={colors.black} />}
    </View>
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
  </Button>
)

/**
 * Also the icon size for `plimo`, whose picture therefore fills the whole circle; the overflow of
 * the well is hidden to cut off its corners.
 */
const wellSize = 60

const styles = StyleSheet.create({
  heading: { ...font.headlineH5, color: colors.black },
  row: { flexGrow: 0, marginVertical: 2 * units.spacing },
  target: { flexDirection: 'column', justifyContent: 'flex-start', width: 84, gap: units.spacing },
  well: {
    ...centered,
    width: wellSize,
    height: wellSize,
    overflow: 'hidden',
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.neutral300,
  },
  title: { ...font.bodyS, lineHeight: 18, color: colors.textMain, textAlign: 'center' },
})
