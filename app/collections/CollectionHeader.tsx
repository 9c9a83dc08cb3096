import { Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { isLandscape } from '../state/window'
import { CloseButton } from '../ui/buttons/CloseButton'
import { IconButton } from '../ui/buttons/IconButton'
import type { IconName } from '../ui/Icon'
import { headerStyles } from '../ui/theme/headers'
import { usePageTitle } from '../ui/usePageTitle'

type Props = {
  title?: string
  subtitle?: string | null
  /** Called instead of going one step back. */
  onBackPress?: () => void
  onHeaderAction?: () => void
  headerActionIcon?: IconName
  /** What screen readers call the action, which shows only an icon. */
  headerActionLabel?: string
}

/** The bar above a set of media: a collection, the likes, the downloads. */
export function CollectionHeader({
  title,
  subtitle,
  onBackPress,
  onHeaderAction,
  headerActionIcon,
  headerActionLabel = '',
}: Props) {
  const isOnSide = useSelector(isLandscape)
  usePageTitle(title)
  return (
    <View
      style={[
        headerStyles.collectionContainer,
        headerStyles.collectionInner,
        isOnSide && headerStyles.collectionContainerLandscape,
      ]}
    >
      <CloseButton
        icon="chevronLeft24"
        style={headerStyles.collectionButton}
        onClose={onBackPress}
      />
      <View style={headerStyles.collectionTitleWrap}>
        <Text accessibilityRole="header" style={headerStyles.collectionTitle}>
          {title}
        </Text>
        {subtitle?.trim() && <Text style={headerStyles.collectionSubTitle}>{subtitle}</Text>}
      </View>
      {onHeaderAction && headerActionIcon ? (
        <IconButton
          name={headerActionIcon}
          label={headerActionLabel}
          color={colors.neutralBlack}
          style={headerStyles.collectionButton}
          onPress={onHeaderAction}
        />
      ) : (
        // Keeps the title in the middle.
        <View style={headerStyles.collectionButton} />
      )}
    </View>
  )
}
