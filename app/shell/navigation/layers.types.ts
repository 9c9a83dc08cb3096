import type { ReactNode } from 'react'
import type { StackName } from '../../core/navigation/routes'
import type { Route } from '../../core/navigation/state'

export type LayersProps = {
  /** The routes to draw. All stay mounted. */
  routes: readonly Route[]
  /** The key of the one that shows. */
  active: string
  draw: (route: Route) => ReactNode
}

export type StackProps = LayersProps & {
  name: StackName
  /** Called when a swipe has closed the route with this key. */
  onLeave: (key: string) => void
}
