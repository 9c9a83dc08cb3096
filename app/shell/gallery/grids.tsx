/*
 * Draws one feed of curated media with whichever grid is chosen. Grids gets the items and paging
 * from connectCuratedMedia, looks the grid up in kinds by its label and passes the feed on; some
 * entries add an advert or a header or shorten the items on the way. A grid can hand its scroller
 * back through setScrollRef, and the button "To the start" then uses it.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import type { Paging } from '../../state/loadStatus'
import { BRANDED_AD_IDS } from '../../state/media/brandedAd'
import { connectCuratedMedia } from '../../state/media/connectCuratedMedia'
import type { Scroller } from '../../ui/scrolling/scroller'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  ManualPagedGrid,
  MasonryPagedGrid,
  SinglePageGrid,
  SmallMediaCalcGrid,
  SmallMediaGrid,
  TextButton,
} from '../components'
import type { Group } from './group'

/**
 * What each entry of kinds accepts. setScrollRef is optional because Grids adds it itself on top
 * of the feed; null tells it that there is no scroller at present.
 */
type Feed = Paging & {
  items: readonly string[]
  setScrollRef?: (scroller: Scroller | null) => void
}

/**
 * toSpliced returns a new array and leaves the feed's own items as they are. The advert lands at
 * index 3, after three media; with only two media it comes last, and an empty feed shows the
 * advert alone.
 */
const Masonry = ({ items, ...feed }: Feed) => (
  <MasonryPagedGrid {...feed} items={items.toSpliced(3, 0, BRANDED_AD_IDS.image)} />
)

/** A header with state of its own, which may grow while media load. */
function Heading({ children }: { children: ReactNode }) {
  // Kept here and not in the grid, so opening the text changes the header's height from within,
  // without new props for the grid.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View style={styles.heading}>
      <Text style={styles.title}>The sea at night</Text>
      {isOpen && <Text style={styles.text}>{'Long exposures from any coast. '.repeat(12)}</Text>}
      <View style={styles.row}>
        <TextButton
          size="small"
          variant="white"
          label={isOpen ? 'Less' : 'More'}
          onPress={() => setIsOpen(!isOpen)}
        />
        {children}
      </View>
    </View>
  )
}

/**
 * Starts by holding back the media, even when the feed already has them, so that the header can be
 * tried above a grid that is still waiting. Items and status must be replaced together: an empty
 * list with the status 'complete' would count as finished, not as loading.
 */
function MasonryUnderHeading({ items, status, ...feed }: Feed) {
  const [hasMedia, setHasMedia] = useState(false)
  return (
    <MasonryPagedGrid
      {...feed}
      darkMode
      items={hasMedia ? items : []}
      status={hasMedia ? status : 'loading'}
      header={
        <Heading>
          <TextButton
            size="small"
            variant="white"
            label={hasMedia ? 'Without media' : 'Media'}
            onPress={() => setHasMedia(!hasMedia)}
          />
        </Heading>
      }
    />
  )
}

/**
 * The keys are both the labels of the buttons and the values of shown. The entry "One page" passes
 * on only the items, nine at most, so it takes no part in paging and reports no scroller.
 */
const kinds: Readonly<Record<string, ComponentType<Feed>>> = {
  Masonry,
  'Masonry under a header': MasonryUnderHeading,
  Squares: SmallMediaGrid,
  Rows: SmallMediaCalcGrid,
  'Rows with marks': (feed) => <SmallMediaCalcGrid {...feed} displayStatus />,
  'One page': ({ items }) => <SinglePageGrid items={items.slice(0, 9)} />,
  'With a button for more': ({ items, ...feed }) => (
    <ManualPagedGrid {...feed} items={items.slice(0, 6)} />
  ),
}

const Grids = connectCuratedMedia((feed: Feed) => {
  const [shown, setShown] = useState('Masonry')
  // State rather than a ref, because the button has to render again to become enabled when a
  // scroller arrives. The setter itself is passed to the grid, and React would call a function
  // given to it as an updater, so a scroller has to be an object.
  const [scroller, setScroller] = useState<Scroller | null>(null)
  // Each kind is a component type of its own, so choosing another one unmounts the old grid and
  // starts the new one with fresh state.
  const Grid = kinds[shown]
  return (
    <>
      <View style={styles.row}>
        {Object.keys(kinds).map((name) => (
          <TextButton key={name} size="small" label={name} onPress={() => setShown(name)} />
        ))}
        <TextButton
          size="small"
          label="To the start"
          disabled={!scroller}
          onPress={() => scroller?.scrollTo({ y: 0, animated: true })}
        />
      </View>
      <View style={styles.view}>{Grid && <Grid {...feed} setScrollRef={setScroller} />}</View>
    </>
  )
})

export const grids: Group = { name: 'Grids of media', Group: Grids }

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: units.spacing },
  view: { height: 640 },
  heading: {
    gap: 2 * units.spacing,
    padding: units.headerSpacing,
    backgroundColor: colors.darkGrey,
  },
  title: { ...font.headlineH3, color: colors.white },
  text: { ...font.bodyM, color: colors.white },
})
