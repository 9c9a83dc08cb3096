import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { useTranslation } from '../../core/texts/translation'
import type { Paging } from '../../state/loadStatus'
import { TextButton } from '../../ui/buttons/TextButton'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import SmallMedia from '../cards/SmallMedia'
import { connectGrid } from './connectGrid'
import type { SizedItem } from './packing'
import { useWidth } from './useWidth'

type Props = Paging & {
  sizedItems: readonly SizedItem[] | null
  parentWidth: number
  header?: ReactNode
  style?: StyleProp<ViewStyle>
  pagingButtonStyle?: StyleProp<ViewStyle>
  pagingButtonLabelStyle?: StyleProp<TextStyle>
}

const { spacing, defaultGrid } = units

/** Squares in two columns with the figures of the media, and a button for more. */
export const ManualPagedGrid = connectGrid(function ManualGrid({
  sizedItems,
  parentWidth: windowWidth,
  header,
  style,
  pagingButtonStyle,
  pagingButtonLabelStyle,
  ...paging
}: Props) {
  const t = useTranslation()
  const gap = useWindow().isTablet ? defaultGrid.tablet.gap : defaultGrid.gap
  const [parentWidth, measured] = useWidth(windowWidth)
  if (!sizedItems?.length) return <LoadFoot {...paging} />

  // Two squares fill a page between its margins. Some pages are narrower than the window.
  const room = Math.min(windowWidth - 2 * spacing - 40, parentWidth - gap)
  // Whole points, because two squares that are a fraction wider than their row would not stand side by side.
  const side = Math.floor(room / 2)
  return (
    <View {...measured} style={style}>
      {header}
      <View style={[styles.tiles, { gap, width: 2 * side + gap }]}>
        {sizedItems.map(({ id }) => (
          <SmallMedia key={id} id={id} width={side} height={side} displayStats />
        ))}
      </View>
      {paging.onTrigger ? (
        <TextButton
          variant="outline"
          label={t('common.load_more')}
          style={pagingButtonStyle}
          labelStyle={pagingButtonLabelStyle}
          wrapStyle={styles.more}
          onPress={paging.onTrigger}
        />
      ) : (
        <LoadFoot {...paging} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
  more: { marginTop: 2 * spacing },
})
