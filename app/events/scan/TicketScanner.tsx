import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useIsInSight } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import { type CameraAccess, QrCamera } from '../../platform/QrCamera'
import { Icon } from '../../ui/Icon'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { ToastMessage } from '../meetup/ToastMessage'
import { useTicketScan } from './useTicketScan'

type Props = { id: Id; onCameraFail: (access: CameraAccess) => void }

/** Scans one ticket after the other, and says whether each is valid. */
export function TicketScanner({ id, onCameraFail }: Props) {
  const t = useTranslation()
  const { width, height } = useWindow()
  const isInSight = useIsInSight()
  const { isBusy, toast, onRead, onSeen } = useTicketScan(id)
  return (
    <View style={styles.scanner}>
      {isInSight && !isBusy && <QrCamera onRead={onRead} onFail={onCameraFail} />}
      <View style={styles.overlay}>
        <Icon name="scanQR" color={colors.white} size={Math.min(0.8 * width, 0.5 * height)} />
        <View style={styles.info}>
          <Icon name="qr" color={colors.white} />
          <Text accessibilityLiveRegion="polite" style={styles.text}>
            {t(isBusy ? 'common.loading' : 'discovery.meetups.hosting.scan_info')}
          </Text>
        </View>
      </View>
      {toast && <ToastMessage {...toast} style={styles.toast} onSeen={onSeen} />}
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  scanner: { flex: 1 },
  overlay: {
    ...StyleSheet.absoluteFill,
    ...centered,
    gap: 60,
    paddingBottom: units.size.header,
    pointerEvents: 'none',
  },
  info: { alignItems: 'center', gap: spacing, paddingHorizontal: 4 * spacing },
  text: { ...font.bodyM, color: colors.white, textAlign: 'center' },
  toast: { marginBottom: 4 * spacing },
})
