import type { EdgeInsets } from 'react-native-safe-area-context'

/** The rules that turn what a device says about itself into the measures of the theme. */

export type WindowSize = { width: number; height: number }

/** What the app draws in: `isTablet` chooses columns and margins. */
export type WindowMetrics = WindowSize & { shorter: number; longer: number; isTablet: boolean }

export type Phone = WindowSize & {
  os: string
  isPad: boolean
  /** As Android reports it; 0 or nothing elsewhere. */
  statusBarHeight?: number
  /** What the system's bars and the notch took when the app started. */
  insets?: EdgeInsets
}

// The iPhones whose bars we know. Newer ones are measured.
const NOTCH = ['375x812', '414x896', '390x844', '428x926']
const ISLAND = ['393x852', '430x932', '402x874', '440x956']

const NAV_CLEARANCE = 95
const HOME_INDICATOR = 34

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 }

const withSides = ({ width, height }: WindowSize) => ({
  width,
  height,
  shorter: Math.min(width, height),
  longer: Math.max(width, height),
})

export function phoneMetrics({ os, isPad, statusBarHeight, insets = none, ...size }: Phone) {
  const sides = withSides(size)
  const isIOS = os === 'ios'
  const isAndroid = os === 'android'
  const pair = `${sides.shorter}x${sides.longer}`
  const isIPhoneX = isIOS && NOTCH.includes(pair)
  const isIPhoneIsland = isIOS && ISLAND.includes(pair)
  const isIPad = isIOS && isPad
  const hasIndicator = isIPhoneX || isIPhoneIsland || (isIOS && !isIPad && insets.bottom > 0)
  // On a phone that starts in landscape, the notch and Android's buttons are at the sides.
  const side = Math.max(insets.left, insets.right)

  const statusBar = () => {
    if (isIPhoneIsland) return 50
    if (isIPhoneX) return 44
    if (isAndroid) return statusBarHeight || 20
    return isIPad ? 22 : Math.max(22, insets.top, side)
  }
  const foot = () => {
    if (isAndroid) return Math.max(insets.bottom, side)
    return hasIndicator ? HOME_INDICATOR : 0
  }

  return {
    isIPhoneX,
    isIPhoneIsland,
    isIPad,
    statusBar: statusBar(),
    bottomInset: isIPad ? HOME_INDICATOR : foot(),
    navClearanceBottom: NAV_CLEARANCE + foot(),
    window: {
      ...sides,
      isTablet: isAndroid ? sides.shorter >= 600 && size.width / size.height < 1.6 : isIPad,
    },
  }
}

/** A browser has no status bar and no home indicator of ours to keep clear of. */
export const browserMetrics = {
  isIPhoneX: false,
  isIPhoneIsland: false,
  isIPad: false,
  statusBar: 0,
  bottomInset: 0,
  navClearanceBottom: NAV_CLEARANCE,
}

export function browserWindow(size: WindowSize): WindowMetrics {
  const sides = withSides(size)
  return { ...sides, isTablet: sides.shorter >= 600 }
}

/** Only for windows like that of a phone in landscape: a desktop's gets the layout of a tablet instead. */
export const isBrowserLandscape = ({ width, height }: WindowSize) => width > height && height < 500
