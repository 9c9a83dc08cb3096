import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { hasMouse } from '../../platform/mouse'
import { IconButton, type IconButtonProps } from '../buttons/IconButton'
import { centered } from '../theme/centered'
import { RadiusValues, units } from '../theme/units'
import { useScreenReader } from '../useScreenReader'

type Props = { index: number; count: number; onTurn: (index: number) => void }

/** Over pages that fingers swipe: turns them for a mouse, a keyboard or a screen reader. */
export function TurnButtons({ index, count, onTurn }: Props) {
  const t = useTranslation()
  const isHeard = useScreenReader()
  if (!isHeard && !hasMouse()) return null
  return (
    <>
      {index > 0 && (
        <TurnButton
          side="left"
          name="chevronLeft"
          label={t('common.previous')}
          onPress={() => onTurn(index - 1)}
        />
      )}
      {index < count - 1 && (
        <TurnButton
          side="right"
          name="chevronRight"
          label={t('common.next')}
          onPress={() => onTurn(index + 1)}
        />
      )}
    </>
  )
}

const TurnButton = ({ side, ...button }: IconButtonProps & { side: 'left' | 'right' }) => (
  <View style={[styles.place, { [side]: units.spacing }]}>
    <IconButton {...button} size="small" style={styles.button} />
  </View>
)

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  button: {
    ...centered,
    width: 40,
    height: 40,
    borderRadius: RadiusValues.CIRCLE,
    backgroundColor: colors.white,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.3)',
  },
})
