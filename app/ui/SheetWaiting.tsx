import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { colors } from '../core/colors'
import { getActiveRoute } from '../core/navigation/state'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { CodeSpinner } from './CodeSpinner'
import { SheetLayer } from './modals/SheetLayer'
import { centered } from './theme/centered'
import { units } from './theme/units'
import { useIsLate } from './useIsLate'

/**
 * The placeholder of a sheet while its code loads: without it, a press would seem to do nothing. Whoever opens another
 * screen meanwhile no longer wants the sheet.
 */
export function SheetWaiting({ onClose }: { onClose: () => void }) {
  const t = useTranslation()
  const screen = useSelector(({ nav }: AppState) => getActiveRoute(nav).key)
  const [origin] = useState(screen)
  useEffect(() => {
    if (screen !== origin) onClose()
  }, [screen, origin, onClose])

  return (
    useIsLate(300) && (
      <SheetLayer coverScreen isModal={false} label={t('common.loading')} onBack={onClose}>
        <View style={styles.layer}>
          <View style={styles.box}>
            <CodeSpinner delay={0} />
          </View>
        </View>
      </SheetLayer>
    )
  )
}

const styles = StyleSheet.create({
  layer: { ...centered, flex: 1 },
  box: {
    padding: 2 * units.spacing,
    borderRadius: units.borderRadius,
    backgroundColor: colors.white,
    boxShadow: '0 2px 12px rgba(0,0,0,0.2)',
  },
})
