/*
 * Shows two sets of tabs, one with text titles and one with icons, over pages that scroll.
 * `createTabs` turns a drawing function and a list of tabs into a component, and both sets share
 * `drawTabs`. `makeScene` supplies the page of each tab, with a sideways row inside the vertical
 * list so that nested scrolling can be tried.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { createTabs, type TabsProps } from '../../ui/tabs/createTabs'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import type { Group } from './group'

/**
 * The tab view comes in as a render function, which leaves the surroundings to the caller: here a
 * box of fixed height.
 */
const drawTabs = ({ renderTabView }: TabsProps) => (
  <View style={styles.view}>{renderTabView({})}</View>
)

/**
 * Returns a component and is called while the module loads, not during a render. A scene made anew
 * on each render would be a new component type, and React would remount the page and lose its
 * scroll position. `styles` is declared further down, which works because the inner function reads
 * it only when it renders.
 */
const makeScene = (name: string, backgroundColor: string) => () => (
  <ScrollView tabIndex={0} style={{ backgroundColor }}>
    <Text style={styles.row}>{`All ${name}`}</Text>
    <ScrollView horizontal tabIndex={0}>
      <Text numberOfLines={1} style={styles.wide}>
        {`A row of ${name} that is wider than the page and scrolls by itself`}
      </Text>
    </ScrollView>
    {Array.from({ length: 30 }, (_, i) => `${name} ${i + 1}`).map((row) => (
      <Text key={row} style={styles.row}>
        {row}
      </Text>
    ))}
  </ScrollView>
)

/**
 * The third tab has no `total`, so titles with and without a number stand side by side.
 */
const TextTabs = createTabs<object>(drawTabs, [
  {
    key: 'photos',
    title: 'translation:common.photos',
    total: '1.2k',
    scene: makeScene('photos', colors.alienLight),
  },
  {
    key: 'videos',
    title: 'translation:common.videos',
    total: '312',
    scene: makeScene('videos', colors.jellyfishLight),
  },
  {
    key: 'users',
    title: 'translation:common.users',
    scene: makeScene('users', colors.papayaLight),
  },
])

const IconTabs = createTabs<object>(
  drawTabs,
  [
    {
      key: 'media',
      title: 'translation:common.media',
      icon: 'home',
      total: '12',
      scene: makeScene('media', colors.alienLight),
    },
    {
      key: 'collections',
      title: 'Collections',
      icon: 'collection',
      total: '3',
      scene: makeScene('collections', colors.jellyfishLight),
    },
  ],
  1,
)

const Tabs = () => (
  <>
    <TextTabs />
    <IconTabs />
  </>
)

export const tabs: Group = { name: 'Tabs', Group: Tabs }

const styles = StyleSheet.create({
  view: { height: 320, backgroundColor: colors.white },
  row: { ...font.bodyM, padding: units.spacing },
  wide: { ...font.headlineH1, padding: units.spacing },
})
