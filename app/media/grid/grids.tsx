import { units } from '../../ui/theme/units'
import { getFullCardHeight } from '../cards/fullCardSize'
import MediumMedia from '../cards/MediumMedia'
import { CustomMediaGrid, type GridLook, type GridProps } from './MediaGrid'

/** Makes a grid of one look. It takes what the connectors of lists give. */
export const createMediaGrid =
  (look: GridLook & Pick<GridProps, 'style'>) =>
  ({ style, ...props }: GridProps) => (
    <CustomMediaGrid {...look} {...props} style={[look.style, style]} />
  )

/** The grid of Home: media one by one on a phone, rows elsewhere. */
export const DefaultMediaGrid = createMediaGrid({
  GridElement: MediumMedia,
  itemHeight: units.size.media.medium,
  getHeight: getFullCardHeight,
  calculatedGrid: true,
})
