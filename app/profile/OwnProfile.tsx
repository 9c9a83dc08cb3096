import { isEmptyObject } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { useDispatch } from 'react-redux'
import { MeAlerts } from '../account/MeAlerts'
import CommunityPostUploadPrompt from '../community/CommunityPostUploadPrompt'
import { navigate } from '../core/actions'
import { refocus } from '../core/navigation/focus'
import type { Params } from '../core/navigation/routes'
import { useTranslation } from '../core/texts/translation'
import { getAlerts } from '../state/alerts'
import { connect } from '../state/connect'
import type { Me } from '../state/users/connectMe'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { TextButton } from '../ui/buttons/TextButton'
import type { TabsProps } from '../ui/tabs/createTabs'
import { units } from '../ui/theme/units'
import { useScreenReader } from '../ui/useScreenReader'
import CelebrateUpload from '../uploads/CelebrateUpload'
import UploadArea from '../uploads/UploadArea'
import UploadErrors from '../uploads/UploadErrors'
import { UploadPromptManual } from '../uploads/UploadPrompt'
import { CompactNameBanner } from '../users/CompactNameBanner'
import { UserProfile } from '../users/UserProfile'
import { CollapsingProfile, type SceneOptions } from './CollapsingProfile'
import { getTotal } from './getTotal'
import HeroStatusPrompt from './HeroStatusPrompt'
import { useRefresh } from './useRefresh'

export type OwnProps = { isLandscape: boolean; canViewPosts: boolean; params?: Params }

type Props = OwnProps & Me & TabsProps<SceneOptions>

/** The signed-in user's profile: their media, posts, collections and statistics. */
export function OwnProfile({
  params,
  isLandscape,
  attrs,
  id,
  collectionCount,
  postsCount,
  updateActiveKey,
  updateLabel,
  ...tabs
}: Props) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const [isPromptOpen, setIsPromptOpen] = useState(false)
  // A screen reader takes the gestures, so nobody can pull at the header to refresh.
  const isHeard = useScreenReader()
  const { isRefreshing, refresh } = useRefresh(tabs.routes[tabs.index]?.key, id)

  // Likes and downloads are collections too.
  const collections = collectionCount && collectionCount + 2
  useEffect(() => {
    updateLabel(getTotal('media', attrs.media_count))
    updateLabel(getTotal('myPosts', postsCount))
    updateLabel(getTotal('collections', collections))
  }, [updateLabel, attrs.media_count, postsCount, collections])

  // Each navigation to this screen may name a tab. The head of its list says what the person came for, such as why they
  // can't upload, and may be scrolled out of sight.
  useEffect(() => {
    if (!params?.['tab']) return
    updateActiveKey(String(params['tab']))
    refocus()
  }, [params, updateActiveKey])

  return (
    <CollapsingProfile
      {...tabs}
      id={id}
      isMe
      isLandscape={isLandscape}
      block={<UserProfile id="me" user={attrs} withSocial withStats />}
      name={<CompactNameBanner attrs={attrs} isLandscape={isLandscape} />}
      actions={
        <>
          {(Platform.OS === 'web' || isHeard) && (
            <TextButton
              size="small"
              variant="darkGrey"
              icon="refresh"
              label=""
              accessibilityLabel={t('common.refresh')}
              disabled={isRefreshing}
              style={styles.action}
              onPress={refresh}
            />
          )}
          <TextButton
            size="small"
            variant="darkGrey"
            icon="settings"
            label=""
            accessibilityLabel={t('navigation.settings')}
            haptic="impactLight"
            style={styles.action}
            onPress={() => dispatch(navigate('Settings'))}
          />
        </>
      }
      isRefreshing={isRefreshing}
      onRefresh={refresh}
      alerts={
        <>
          <UploadErrors />
          <MediaAlerts />
        </>
      }
      renderListHeader={(key) => (
        <UploadArea showAction={key === 'media'} onUpload={() => setIsPromptOpen(true)} />
      )}
    >
      {/* Just after a sign-in, the user's record hasn't loaded yet. If that fails, `MeAlerts` says so. */}
      {isEmptyObject(attrs) ? <MeAlerts /> : <HeroStatusPrompt mediaCount={attrs.media_count} />}
      <UploadPromptManual
        coverScreen
        isOpen={isPromptOpen}
        onClose={() => setIsPromptOpen(false)}
        onAcceptUpload={(accepted) => dispatch(navigate('Upload', accepted))}
      />
      <CelebrateUpload />
      <CommunityPostUploadPrompt />
    </CollapsingProfile>
  )
}

/** Alerts about downloads and changes of media. */
const MediaAlerts = connect((state) => ({ alerts: getAlerts(state, 'media') }))(FormAlerts)

const styles = StyleSheet.create({
  action: { paddingHorizontal: 1.5 * units.spacing, marginLeft: units.spacing },
})
