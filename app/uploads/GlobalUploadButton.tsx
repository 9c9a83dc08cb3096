import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { getSetting } from '../state/settings'
import { getFailedUploads } from '../state/uploads/uploads'
import { isSignedIn } from '../state/users/auth'
import { useSinglePress } from '../ui/buttons/useSinglePress'
import { TabButton } from '../ui/TabButton'
import type { TabButtonProps } from '../ui/TabButton.types'
import { centered } from '../ui/theme/centered'
import { useToggle } from '../ui/toggles/useToggle'
import { useUploadChoice } from './useUploadChoice'

/**
 * Stands in the tab bar for the tab "Upload", which opens only while there are uploads. Members of a community choose
 * first what they want to share.
 */
export function GlobalUploadButton({ label, children, ...props }: TabButtonProps) {
  const t = useTranslation()
  const isMember = useSelector(
    (state: AppState) => isSignedIn(state) && Boolean(getSetting(state, 'myCommunityId')),
  )
  // Failed uploads wait until their owner signs in again. Nobody else may learn about them.
  const failed = useSelector((state: AppState) => (isSignedIn(state) ? getFailedUploads(state) : 0))
  const menu = useToggle('nav_add_menu')
  const prompt = useToggle('upload')
  const upload = useUploadChoice()
  const toggleMenu = menu.isOpen ? menu.onClose : menu.onOpen
  const isClosed = !menu.isOpen && !prompt.isOpen
  const handlePress = useSinglePress(isMember ? toggleMenu : upload, isClosed)
  return (
    <TabButton
      {...props}
      label={failed > 0 ? t('navigation.upload_failed', { count: failed }) : label}
      onPress={handlePress}
    >
      <View>
        {children}
        {failed > 0 && (
          <View style={styles.badge}>
            <Text style={styles.count}>{failed}</Text>
          </View>
        )}
      </View>
    </TabButton>
  )
}

const styles = StyleSheet.create({
  badge: {
    ...centered,
    position: 'absolute',
    top: -8,
    right: -10,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 3,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: 9,
    backgroundColor: colors.brightRed,
  },
  count: { fontSize: 8, lineHeight: 10, color: colors.white },
})
