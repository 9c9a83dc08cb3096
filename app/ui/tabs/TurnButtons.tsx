import { useTranslation } from '../../core/texts/translation'
import { hasMouse } from '../../platform/mouse'
import { SideButton } from '../buttons/SideButton'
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
        <SideButton
          side="left"
          name="chevronLeft"
          label={t('common.previous')}
          onPress={() => onTurn(index - 1)}
        />
      )}
      {index < count - 1 && (
        <SideButton
          side="right"
          name="chevronRight"
          label={t('common.next')}
          onPress={() => onTurn(index + 1)}
        />
      )}
    </>
  )
}
