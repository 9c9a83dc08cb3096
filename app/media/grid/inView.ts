import { createContext, useContext, useState, useSyncExternalStore } from 'react'
import type { Id } from '../../core/api'

/** A small store of the media that a grid has in view. */
export type InView = {
  readonly has: (id: Id) => boolean
  readonly set: (ids: readonly Id[]) => void
  /** The one that someone has scrolled to. */
  readonly isHeld: (id: Id) => boolean
  readonly hold: (id?: Id) => void
  readonly subscribe: (redraw: () => void) => () => void
}

function createInView(): InView {
  let shown: ReadonlySet<Id> = new Set()
  let held: Id | undefined
  const listeners = new Set<() => void>()
  return {
    has: (id) => shown.has(id),
    set(ids) {
      shown = new Set(ids)
      for (const redraw of listeners) redraw()
    },
    isHeld: (id) => id === held,
    hold(id) {
      held = id
    },
    subscribe(redraw) {
      listeners.add(redraw)
      return () => listeners.delete(redraw)
    },
  }
}

/** Without a grid around it that reports what it shows, nothing is in view. */
export const InViewContext = createContext(createInView())

/** Creates the store of a grid. The grid reports to it, and provides it to its tiles by the context. */
export const useInView = () => useState(createInView)[0]

/** Draws a tile again when it comes into view or leaves it. */
export function useIsInView(id: Id) {
  const { has, subscribe } = useContext(InViewContext)
  return useSyncExternalStore(subscribe, () => has(id))
}
