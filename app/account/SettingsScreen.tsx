import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { navigate } from '../core/actions'
import { trackEvent } from '../core/analytics/track'
import { getServerEditEnabled } from '../core/config'
import type { ScreenProps } from '../core/navigation/screen'
import { getLanguageName, VALID_LOCALES } from '../core/texts/locales'
import { useTranslation } from '../core/texts/translation'
import { getSiteLink } from '../core/webLinks'
import { type CommunityFeed, connectCommunityFeed } from '../state/community/connectCommunityFeed'
import { LinkButton } from '../ui/buttons/LinkButton'
import { TextButton } from '../ui/buttons/TextButton'
import { Header } from '../ui/Header'
import { Icon } from '../ui/Icon'
import { OptionList } from '../ui/OptionList'
import { MINIMUM_FONT_SCALE } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { usePageTitle } from '../ui/usePageTitle'
import { ChoiceSheet } from './ChoiceSheet'
import CustomServerEditPrompt from './CustomServerEditPrompt'
import { type Account, connectAccount } from './connectAccount'
import { DeleteAccountSheet } from './DeleteAccountSheet'
import { MeAlerts } from './MeAlerts'
import { ProfileButton } from './ProfileButton'
import { SettingsOptions } from './SettingsOptions'
import { settingsLayout } from './settingsLayout'
import { useUndoOnLeaving } from './useUndoOnLeaving'

/** The analytics event for the opening of each sheet. */
const sheetEvents = {
  account: { name: 'settings_close_account_open', action: 'isClosingAccount' },
  community: { name: 'settings_community_change_open', action: 'isChangingCommunity' },
  language: { name: 'settings_language_change_open', action: 'isChangingLanguage' },
  server: { name: 'settings_serverurl_change_open', action: 'isChangingServerUrl' },
}
type SheetName = keyof typeof sheetEvents

const languages = VALID_LOCALES.map((id) => ({ id, title: getLanguageName(id), subtitle: id }))

/** What members and visitors can set. */
export function SettingsScreen({
  canDelete,
  isSignedIn,
  locale,
  featuredCommunities,
  communityId,
  signOut,
  deleteAccount,
  onLocaleChange,
  onCommunityChange,
}: ScreenProps & Account & CommunityFeed) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const [sheet, setSheet] = useState<SheetName>()
  useUndoOnLeaving()
  usePageTitle(t('navigation.settings'))

  const open = (name: SheetName) => {
    trackEvent({ ...sheetEvents[name], category: 'settings' })
    setSheet(name)
  }
  const getSheetProps = (name: SheetName) => ({
    isOpen: sheet === name,
    // A sheet calls `onClose` only after it has moved out, when another one may already be open.
    onClose: () => setSheet((current) => (current === name ? undefined : current)),
  })

  return (
    <View style={settingsLayout.scrollWrapper}>
      <Header
        showBackButton={false}
        matchStatusBar
        actionTitle={t('common.done')}
        actionStyle={[settingsLayout.actionStyle, styles.done]}
        actionTitleStyle={settingsLayout.actionTitle}
        onPressAction={() => dispatch(navigate('Me'))}
      />
      <OptionList contentContainerStyle={styles.content}>
        {isSignedIn ? <ProfileButton /> : <Brand />}
        {locale && <SettingsOptions isSignedIn={isSignedIn} locale={locale} onOpen={open} />}
        <View style={styles.links}>
          <PageLink label={t('settings.about')} to={getSiteLink('about')} />
          <PageLink label={t('settings.terms')} to={getSiteLink('terms-of-service')} />
          {featuredCommunities.length > 0 && (
            <PageLink
              label={t('settings.feed_guidelines')}
              to={getSiteLink('creator-feed-guidelines')}
            />
          )}
        </View>
        {isSignedIn && (
          <TextButton fullWidth variant="black" label={t('settings.logout')} onPress={signOut} />
        )}
        {canDelete && (
          <TextButton
            variant="plain"
            label={t('settings.delete_account.action')}
            labelStyle={settingsLayout.actionLabelCritical}
            wrapStyle={styles.delete}
            onPress={() => open('account')}
          />
        )}
      </OptionList>
      <DeleteAccountSheet {...getSheetProps('account')} onDelete={deleteAccount} />
      <ChoiceSheet
        {...getSheetProps('language')}
        title={t('settings.change_language')}
        choices={languages}
        chosen={locale?.fullCode}
        onChoose={onLocaleChange}
      />
      <ChoiceSheet
        {...getSheetProps('community')}
        title={t('settings.community_change')}
        choices={featuredCommunities.map(({ id, attributes }) => ({ id, title: attributes.name }))}
        chosen={communityId}
        onChoose={onCommunityChange}
      />
      {getServerEditEnabled() && <CustomServerEditPrompt {...getSheetProps('server')} />}
      <MeAlerts />
    </View>
  )
}

export default connectAccount(connectCommunityFeed(SettingsScreen))

/** Visitors see it in place of a profile. */
function Brand() {
  const t = useTranslation()
  return (
    <View style={[settingsLayout.notAuthWrap, styles.brand]}>
      <Icon name="ombrix" size={100} />
      <View style={settingsLayout.notAuthTitleWrap}>
        <Text
          accessibilityRole="header"
          numberOfLines={2}
          adjustsFontSizeToFit
          minimumFontScale={MINIMUM_FONT_SCALE}
          style={settingsLayout.notAuthTitle}
        >
          {t('signup.title').replace('\n', ' ')}
        </Text>
      </View>
    </View>
  )
}

const PageLink = (link: { label: string; to: string }) => (
  <LinkButton {...link} asButton fullWidth size="small" icon="arrowUpRight" />
)

const styles = StyleSheet.create({
  brand: { marginBottom: 4 * units.spacing },
  done: {
    marginVertical: 0,
    marginLeft: 0,
    marginRight: units.controlsPaddingHoriz,
    paddingHorizontal: 2 * units.spacing,
  },
  content: {
    alignSelf: 'center',
    alignItems: 'center',
    maxWidth: 560,
    paddingHorizontal: units.controlsPaddingHoriz,
    paddingBottom: units.size.navClearanceBottom + 20,
  },
  links: { width: '100%', gap: units.spacing, marginVertical: 4 * units.spacing },
  delete: { marginTop: units.spacing },
})
