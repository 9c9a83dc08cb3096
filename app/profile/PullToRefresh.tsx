import { StyleSheet, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Icon } from '../ui/Icon'
import { MovingView } from '../ui/scrolling/MovingView'
import type { SharedNumber } from '../ui/scrolling/sharedNumber'
import { Turning } from '../ui/Turning'
import { centered } from '../ui/theme/centered'
import { units } from '../ui/theme/units'

type Props = { translateY: SharedNumber; isRefreshing: boolean }

/** The indicator of pull to refresh: it moves down with the finger, and turns during the refresh. */
export function PullToRefresh({ translateY, isRefreshing }: Props) {
  const t = useTranslation()
  return (
    <MovingView isSteady translateY={translateY} pointerEvents="none" style={styles.strip}>
      <View
        accessible={isRefreshing}
        accessibilityRole={isRefreshing ? 'progressbar' : undefined}
        accessibilityLabel={isRefreshing ? t('common.loading') : undefined}
      >
        <Turning isTurning={isRefreshing} style={styles.disc}>
          <Icon name="refresh" size={units.size.icon.large} color={colors.blacker} />
        </Turning>
      </View>
    </MovingView>
  )
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10,
    height: units.size.header,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  disc: {
    ...centered,
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
})
