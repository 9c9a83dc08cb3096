import type { ComponentType } from 'react'
import { useSelector } from 'react-redux'
import type { ToggleId, ToggleMeta } from '../../core/actions'
import type { AppState } from '../../state'
import { type Toggle, useToggle } from './useToggle'

type WithMeta = Toggle & { meta: ToggleMeta | null }

/** Binds components to one toggle. `meta` tells what the toggle that was opened last is about, whichever it was. */
export function mapToggle(id: ToggleId) {
  function connect<P extends object>(
    Component: ComponentType<P>,
  ): ComponentType<Omit<P, keyof WithMeta>>
  function connect(Component: ComponentType<WithMeta>) {
    return function WithToggle(props: object) {
      const meta = useSelector((state: AppState) => state.toggles.meta ?? null)
      return <Component {...props} meta={meta} {...useToggle(id)} />
    }
  }
  return connect
}

/** Binds a component to the toggle that its prop `name` names. */
export function connectToggler<P extends { name: ToggleId }>(
  Component: ComponentType<P>,
): ComponentType<Omit<P, keyof Toggle> & { name: ToggleId }>
export function connectToggler(Component: ComponentType<Toggle & { name: ToggleId }>) {
  return function WithNamedToggle(props: { name: ToggleId }) {
    return <Component {...props} {...useToggle(props.name)} />
  }
}
