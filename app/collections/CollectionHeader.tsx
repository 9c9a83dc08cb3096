import { StyleSheet, Text, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { isLandscape } from '../state/window'
import { CloseButton } from '../ui/buttons/CloseButton'
import { IconButton } from '../ui/buttons/IconButton'
import type { IconName } from '../ui/Icon'
import { headerStyles } from '../ui/theme/headers'
import { units } from '../ui/theme/units'

type Props = {
  title?: string
  subtitle?: string | null
  centered?: boolean
  /** Instead of going one step back. */
  onBackPress?: () => void
  onHeaderAction?: () => void
  headerActionIcon?: IconName
  /** What the action does, for those who don't see its icon. */
  headerActionLabel?: string
}

/** The bar above a set of media: a collection, the likes, the downloads. */
export function CollectionHeader({
  title,
  subtitle,
  centered = false,
  onBackPress,
  onHeaderAction,
  headerActionIcon,
  headerActionLabel = '',
}: Props) {
  const isOnSide = useSelector(isLandscape)
  const textStyle = centered && headerStyles.collectionTitleCenter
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
        <Text accessibilityRole="header" style={[headerStyles.collectionTitle, textStyle]}>
          {title}
        </Text>
        {subtitle?.trim() && (
          <Text style={[headerStyles.collectionSubTitle, textStyle]}>{subtitle}</Text>
        )}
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
        centered && <View style={styles.balance} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  /** Keeps the title in the middle, where the back button has nothing across from it. */
  balance: { width: units.size.icon.default },
})
