import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import type { AppState } from '../state'
import { getSetting } from '../state/settings'
import { getFailedUploads } from '../state/uploads/uploads'
import { isSignedIn } from '../state/users/auth'
import { TabButton } from '../ui/TabButton'
import type { TabButtonProps } from '../ui/TabButton.types'
import { centered } from '../ui/theme/centered'
import { useToggle } from '../ui/toggles/useToggle'
import { useUploadChoice } from './useUploadChoice'

/**
 * Stands in the tab bar for the tab "Upload", which opens only while there are uploads. Members of a community choose
 * first what they want to share.
 */
export function GlobalUploadButton({ children, ...props }: TabButtonProps) {
  const isMember = useSelector(
    (state: AppState) => isSignedIn(state) && Boolean(getSetting(state, 'myCommunityId')),
  )
  const failed = useSelector(getFailedUploads)
  const menu = useToggle('nav_add_menu')
  const upload = useUploadChoice()
  const toggleMenu = menu.isOpen ? menu.onClose : menu.onOpen
  return (
    <TabButton {...props} onPress={isMember ? toggleMenu : upload}>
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
