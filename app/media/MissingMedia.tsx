import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getSingleMedia } from '../core/actions'
import type { Id } from '../core/api'
import { useTranslation } from '../core/translation'
import type { AppState } from '../state'
import { isFailed } from '../state/failed'
import { TextButton } from '../ui/buttons/TextButton'
import { mediaLayout } from '../ui/layouts/media'
import { Spinner } from '../ui/Spinner'
import { centered } from '../ui/theme/centered'
import { colors } from '../ui/theme/colors'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { MediaHeader } from './MediaHeader'

/** Stands in for a medium that is on its way, or that can't be had. */
export function MissingMedia({ id, onBack }: { id: Id; onBack: () => void }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const hasFailed = useSelector((state: AppState) => id === '' || isFailed(state, 'media', id))
  return (
    <View style={mediaLayout.container}>
      <MediaHeader isLandscape={false} onBackPress={onBack} />
      <View style={styles.middle}>
        {hasFailed ? (
          <>
            <Text accessibilityRole="alert" style={styles.text}>
              {t('streams.media.not_found_error')}
            </Text>
            <TextButton
              variant="white"
              size="small"
              label={t('navigation.try_again')}
              onPress={() => dispatch(getSingleMedia(id))}
            />
          </>
        ) : (
          <Spinner color={colors.white} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: {
    ...centered,
    flex: 1,
    width: '100%',
    gap: 3 * units.spacing,
    padding: units.modalPadding,
  },
  text: { ...font.bodyM, color: colors.white, textAlign: 'center' },
})
