import { type ComponentType, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SmallMediaCalcGrid, SmallMediaGrid } from '../../media/grid/grids'
import { ManualPagedGrid } from '../../media/grid/ManualPagedGrid'
import { MasonryPagedGrid } from '../../media/grid/MasonryPagedGrid'
import { SinglePageGrid } from '../../media/grid/SinglePageGrid'
import { connectCuratedMedia } from '../../search/connectCuratedMedia'
import { BRANDED_AD_IDS } from '../../state/brandedAd'
import { TextButton } from '../buttons/TextButton'
import { units } from '../theme/units'
import type { Group } from './group'

type Feed = {
  items: readonly string[]
  isReady: boolean
  isWorking: boolean
  onTrigger: () => void
}

const Masonry = ({ items, isReady, isWorking, onTrigger }: Feed) => (
  <MasonryPagedGrid
    items={items.toSpliced(3, 0, BRANDED_AD_IDS.image)}
    ready={isReady}
    working={isWorking}
    onTrigger={onTrigger}
  />
)

const kinds: Readonly<Record<string, ComponentType<Feed>>> = {
  Masonry,
  Squares: SmallMediaGrid,
  Rows: SmallMediaCalcGrid,
  'One page': ({ items }) => <SinglePageGrid items={items.slice(0, 9)} />,
  'With a button for more': ({ items, onTrigger }) => (
    <ManualPagedGrid items={items.slice(0, 6)} onTrigger={onTrigger} />
  ),
}

const Grids = connectCuratedMedia((feed: Feed) => {
  const [shown, setShown] = useState('Masonry')
  const Grid = kinds[shown]
  return (
    <>
      <View style={styles.row}>
        {Object.keys(kinds).map((name) => (
          <TextButton key={name} size="small" label={name} onPress={() => setShown(name)} />
        ))}
      </View>
      <View style={styles.view}>{Grid && <Grid {...feed} />}</View>
    </>
  )
})

export const grids: Group = { name: 'Grids of media', Group: Grids }

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  view: { height: 640 },
})
