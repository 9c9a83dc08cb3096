import type { Journey } from '../../platform/back.types'
import { back, closeToggle } from '../actions'
import type { AppStore } from '../store'
import { getTrail, openAddress } from './addresses'
import { getActiveRouteName } from './state'

/** Binds the phone's back key, and a browser's history, to the open screens. */
export const createJourney = ({ getState, dispatch, subscribe }: AppStore): Journey => ({
  getTrail: () => getTrail(getState().nav),

  subscribe(listener) {
    let { nav } = getState()
    return subscribe(() => {
      if (getState().nav === nav) return
      nav = getState().nav
      listener()
    })
  },

  goBack() {
    dispatch(closeToggle('nav_add_menu'))
    if (getActiveRouteName(getState().nav) === 'Home') return false
    dispatch(back())
    return true
  },

  open(address) {
    // A query, such as the parameters of a campaign, doesn't make it another screen.
    if (address.split('?')[0] === getTrail(getState().nav).at(-1)) return
    for (const action of openAddress(address, getState().auth !== null)) dispatch(action)
  },
})
