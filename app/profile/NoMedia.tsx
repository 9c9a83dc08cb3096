import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { MissingProfile } from '../account/MissingProfile'
import { getMe, navigate } from '../core/actions'
import { colors } from '../core/colors'
import { useIsFocused } from '../core/navigation/focus'
import { useTranslation } from '../core/texts/translation'
import { onAppStateChange } from '../platform/appState'
import { connect } from '../state/connect'
import { countUploads } from '../state/uploads/uploads'
import { canUpload, hasProfile } from '../state/users/me'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { userLayout } from '../users/userLayout'

/** Shown on the user's own profile in place of media. */
function NoMedia({
  isKnown,
  canUpload,
  isUploading,
}: Record<'isKnown' | 'canUpload' | 'isUploading', boolean>) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isAskedToConfirm = useIsFocused() && isKnown && !canUpload
  useEffect(() => {
    if (!isAskedToConfirm) return
    // People leave the app to confirm their address, and want to go on when they come back.
    return onAppStateChange((state) => {
      if (state === 'active') dispatch(getMe())
    })
  }, [dispatch, isAskedToConfirm])
  if (!isKnown) return <MissingProfile />
  // The header of the page shows the uploads.
  if (isUploading) return null
  if (!canUpload)
    return (
      <View style={styles.notice}>
        <Icon name="mail" size={units.size.icon.xlarge} color={colors.neutral600} />
        <Text style={styles.text}>{t('user.no_media.confirm_email')}</Text>
      </View>
    )
  return (
    <View style={[userLayout.prompt, styles.prompt]}>
      <Text accessibilityRole="header" style={userLayout.promptTitle}>
        {t('user.no_content.title')}
      </Text>
      <Text style={userLayout.promptText}>{t('user.no_content.text')}</Text>
      <TextButton
        variant="black"
        label={t('user.no_content.get_inspired')}
        onPress={() => dispatch(navigate('Home'))}
      />
    </View>
  )
}

export default connect((state) => ({
  isKnown: hasProfile(state),
  canUpload: canUpload(state),
  isUploading: countUploads(state) > 0,
}))(NoMedia)

const styles = StyleSheet.create({
  prompt: { alignItems: 'center', paddingVertical: units.modalPadding },
  /** Low: on small phones, the tab bar covers what stands further down. */
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * units.spacing,
    paddingHorizontal: units.controlsPaddingHoriz,
  },
  text: { ...font.bodyMBold, color: colors.textMain, flexShrink: 1 },
})
