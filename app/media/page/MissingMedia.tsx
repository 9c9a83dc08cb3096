import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { type Action, clearAlert, getSingleMedia } from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getAlerts } from '../../state/alerts'
import { isFailed } from '../../state/failed'
import { isConnected } from '../../state/network'
import { TextButton } from '../../ui/buttons/TextButton'
import { mediaLayout } from '../../ui/layouts/media'
import { Spinner } from '../../ui/Spinner'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { MediaHeader } from './MediaHeader'

/** Stands in for a medium that is on its way, or that can't be had. */
export function MissingMedia({ id, onBack }: { id: Id; onBack: () => void }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const isOnline = useSelector(isConnected)
  const hasFailed = useSelector((state: AppState) => id === '' || isFailed(state, 'media', id))
  const alerts = useOwnAlerts()
  // Each failure brings a new one.
  const [asked, setAsked] = useState<typeof alerts>()
  const handleRetry = () => {
    setAsked(alerts)
    dispatch(getSingleMedia(id))
  }

  const drawState = () => {
    if (!isOnline) return <Text style={styles.text}>{t('common.offline_waiting')}</Text>
    if (!hasFailed || asked === alerts) return <Spinner color={colors.white} />
    return (
      <>
        <Text accessibilityRole="alert" style={styles.text}>
          {alerts.at(-1)?.text ?? t('streams.media.not_found_error')}
        </Text>
        <TextButton
          variant="white"
          size="small"
          label={t('navigation.try_again')}
          onPress={handleRetry}
        />
      </>
    )
  }
  return (
    <View style={mediaLayout.container}>
      <MediaHeader isLandscape={false} onBackPress={onBack} />
      <View style={styles.middle}>{drawState()}</View>
    </View>
  )
}

/** Why media can't be had. What was said here is not said again in the next sheet that tells of them. */
function useOwnAlerts() {
  const { dispatch, getState } = useStore<AppState, Action>()
  useEffect(
    () => () => {
      for (const _ of getAlerts(getState(), 'media')) dispatch(clearAlert('media', 0))
    },
    [dispatch, getState],
  )
  return useSelector((state: AppState) => getAlerts(state, 'media'))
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
