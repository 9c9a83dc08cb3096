import { units } from '../../ui/theme/units'
import { getFullCardHeight } from '../cards/fullCardSize'
import MediumMedia from '../cards/MediumMedia'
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
