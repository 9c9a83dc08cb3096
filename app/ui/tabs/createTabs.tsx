import { type ComponentType, memo, type ReactNode, useCallback, useState } from 'react'
import { View } from 'react-native'
import { unprefix } from '../../core/texts/text'
import { getDisplayName } from '../getDisplayName'
import { Pager } from './Pager'
import { Prerendered, ShowsContext } from './Prerendered'
import { TabHeader, type TabRoute } from './TabHeader'
import { tabLayout } from './tabLayout'
import { useLastTab } from './useLastTab'

/** Options named "keyed…" are functions, called with the key of each tab: `keyedSetRef` gives its scene `setRef`. */
type Keyed<Options> = {
  [Name in keyof Options as Name extends `keyed${infer Rest}`
    ? Uncapitalize<Rest>
    : never]: Options[Name] extends (key: string) => infer Result ? Result : never
}

type ViewOptions = {
  swipeEnabled?: boolean
  /** With a header of its own, the screen draws the bar by `renderTabs`. */
  header?: unknown
  hideTabs?: boolean
  tabBarPosition?: 'top' | 'bottom'
}

export type Tab<Scene, Own = never> = TabRoute & {
  scene: ComponentType<Scene>
  /** For a tab that not everyone has. */
  isShown?: (props: Own) => boolean
}

export type TabsProps<Options extends object = object> = {
  index: number
  routes: readonly TabRoute[]
  /** The bar alone. */
  renderTabs: () => ReactNode
  /** The scenes, with the bar. Each scene gets the props of the screen and these options. */
  renderTabView: (options: Options & ViewOptions) => ReactNode
  /** Goes to a tab. A key that no tab has changes nothing. */
  updateActiveKey: (key: string) => void
  updateLabel: (label: { key: string; total?: string }) => void
}

type Place = { screenKey?: string }

/** Keeps the tabs of a screen: which one shows, and what stands on them. `Own` are the props that others give it. */
export function createTabs<Own extends object, Options extends object = object>(
  Component: ComponentType<Own & TabsProps<Options>>,
  tabs: readonly Tab<Own & Options & Keyed<Options>, Own>[],
  firstIndex = 0,
) {
  const scenes = new Map(tabs.map(({ key, scene }) => [key, memo(scene)]))
  const firstRoutes = tabs.map(({ scene: _, isShown: __, ...route }): TabRoute => route)

  function WithTabs(props: Own & Place) {
    const [active, setActive] = useLastTab(props.screenKey, firstRoutes[firstIndex]?.key)
    const [allRoutes, setAllRoutes] = useState(firstRoutes)
    const routes = allRoutes.filter((_, place) => tabs[place]?.isShown?.(props) ?? true)
    const keys = routes.map(({ key }) => key)
    const index = Math.max(keys.indexOf(active ?? ''), 0)
    const setIndex = (next: number) => setActive(keys[next])
    /** A tab that a swipe uncovers, until it has come to rest. */
    const [revealed, setRevealed] = useState<string>()
    const handleReveal = (next: number) => setRevealed(keys[next])
    const handleRest = (next: number) => {
      setIndex(next)
      setRevealed(undefined)
    }

    const updateActiveKey = useCallback(
      (key: string) => {
        if (scenes.has(key)) setActive(key)
      },
      [setActive],
    )
    const updateLabel = useCallback(({ key, total }: { key: string; total?: string }) => {
      setAllRoutes((latest) =>
        latest.map((route) => (route.key === key ? { ...route, total } : route)),
      )
    }, [])

    const renderTabs = () => <TabHeader routes={routes} index={index} onChange={setIndex} />

    const renderTabView = (options: Options & ViewOptions) => {
      const { swipeEnabled, header, hideTabs = false, tabBarPosition = 'top' } = options
      const bar = !header && !hideTabs && (
        <View style={tabLayout.tabsOuterWrap}>{renderTabs()}</View>
      )
      const renderScene = (key: string) => {
        const Scene = scenes.get(key)
        return (
          Scene && (
            <ShowsContext value={key === keys[index] || key === revealed}>
              <Prerendered>
                <Scene {...props} {...options} {...bindKeyed(options, key)} />
              </Prerendered>
            </ShowsContext>
          )
        )
      }
      return (
        <View style={tabLayout.tabView}>
          {tabBarPosition === 'top' && bar}
          <Pager
            keys={keys}
            index={index}
            onChange={handleRest}
            onReveal={handleReveal}
            swipeEnabled={swipeEnabled}
            renderPage={renderScene}
          />
          {tabBarPosition === 'bottom' && bar}
        </View>
      )
    }

    return (
      <Component
        {...props}
        {...{ index, routes, renderTabs, renderTabView, updateActiveKey, updateLabel }}
      />
    )
  }
  WithTabs.displayName = `Tabs(${getDisplayName(Component)})`
  return WithTabs
}

function bindKeyed<Options extends object>(options: Options, key: string): Keyed<Options> {
  const bound = Object.entries(options).flatMap(([name, make]) =>
    name.startsWith('keyed') && typeof make === 'function'
      ? [[unprefix('keyed', name), make(key)]]
      : [],
  )
  return Object.fromEntries(bound)
}
