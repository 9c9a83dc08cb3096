import { units } from '../../ui/theme/units'
import { getFullCardHeight } from '../cards/FullCard'
import MediumMedia from '../cards/MediumMedia'
import { smallMediaStyles } from '../cards/mediaStyles'
import SmallMedia from '../cards/SmallMedia'
import { CustomMediaGrid, type GridLook, type GridProps } from './MediaGrid'

type Props = Omit<GridProps, 'ready' | 'working' | 'offline'> & {
  isReady?: boolean
  isWorking?: boolean
  isOffline?: boolean
}

/** Makes a grid of one look. It takes what the connectors of lists give. */
export const createMediaGrid =
  (look: GridLook & Pick<GridProps, 'style'>) =>
  ({ isReady, isWorking, isOffline, style, ...props }: Props) => (
    <CustomMediaGrid
      {...look}
      {...props}
      ready={isReady}
      working={isWorking}
      offline={isOffline}
      style={[look.style, style]}
    />
  )

/** The grid of Home: media one by one on a phone, rows elsewhere. */
export const DefaultMediaGrid = createMediaGrid({
  GridElement: MediumMedia,
  itemHeight: units.size.media.medium,
  getHeight: getFullCardHeight,
  calculatedGrid: true,
})

const small = {
  GridElement: SmallMedia,
  itemHeight: units.size.media.small,
  variant: 'small',
} as const

/** Squares in columns. */
export const SmallMediaGrid = createMediaGrid({ ...small, style: smallMediaStyles.wrap })

/** Rows of small tiles that fill the width. */
export const SmallMediaCalcGrid = createMediaGrid({
  ...small,
  style: smallMediaStyles.wrap,
  calculatedGrid: true,
  parentWidthOffset: units.defaultGrid.parentWidthOffset,
})
