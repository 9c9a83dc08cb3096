import { hexToAlpha, hexToRGB, RGBtoHex } from '../../app/core/hex'
import {
  browserWindow,
  isBrowserLandscape,
  type Phone,
  phoneMetrics,
} from '../../app/platform/metrics'

const iPhone = (width: number, height: number): Phone => ({
  os: 'ios',
  isPad: false,
  width,
  height,
})
const iPad = { ...iPhone(820, 1180), isPad: true }
const android = (width: number, height: number, statusBarHeight?: number): Phone => ({
  os: 'android',
  isPad: false,
  width,
  height,
  statusBarHeight,
})
/** In the order of CSS. */
const withInsets = (
  phone: Phone,
  [top, right, bottom, left]: [number, number, number, number],
) => ({
  ...phone,
  insets: { top, right, bottom, left },
})

test.each([
  ['an iPhone with a notch', iPhone(390, 844), [44, 34, 129]],
  ['the same, started on its side', iPhone(844, 390), [44, 34, 129]],
  ['an iPhone with an island', iPhone(393, 852), [50, 34, 129]],
  ['an iPhone with neither', iPhone(375, 667), [22, 0, 95]],
  ['an iPhone one point off', iPhone(391, 844), [22, 0, 95]],
  ['an iPad', iPad, [22, 34, 95]],
  ['an iPhone that we know', withInsets(iPhone(402, 874), [62, 0, 34, 0]), [50, 34, 129]],
  ['a newer one', withInsets(iPhone(420, 912), [68, 0, 34, 0]), [68, 34, 129]],
  ['a newer one, on its side', withInsets(iPhone(912, 420), [0, 68, 20, 68]), [68, 34, 129]],
  ['a small one, enlarged', withInsets(iPhone(320, 568), [20, 0, 0, 0]), [22, 0, 95]],
  ['a newer iPad', withInsets(iPad, [32, 0, 20, 0]), [22, 34, 95]],
  ['Android', android(411, 914, 24), [24, 0, 95]],
  ['Android with three buttons', withInsets(android(411, 914, 24), [24, 0, 48, 0]), [24, 48, 143]],
  ['the same, on its side', withInsets(android(914, 411, 24), [24, 48, 0, 0]), [24, 48, 143]],
  ['Android with gestures', withInsets(android(411, 914, 36), [36, 0, 24, 0]), [36, 24, 119]],
  ['Android in the size of an iPhone, its status bar unknown', android(390, 844, 0), [20, 0, 95]],
])('the bars of %s', (_, phone, bars) => {
  const { statusBar, bottomInset, navClearanceBottom } = phoneMetrics(phone)
  expect([statusBar, bottomInset, navClearanceBottom]).toEqual(bars)
})

test.each([
  [iPad, true],
  [iPhone(820, 1180), false],
  [android(800, 1280), true],
  [android(1280, 800), false],
  [android(1200, 800), true],
  [android(411, 914), false],
])('%j is a tablet: %s', (phone, isTablet) => {
  expect(phoneMetrics(phone).window.isTablet).toBe(isTablet)
})

test.each([
  { width: 1280, height: 800, isTablet: true, isLandscape: false },
  { width: 900, height: 500, isTablet: false, isLandscape: false },
  { width: 844, height: 390, isTablet: false, isLandscape: true },
  { width: 390, height: 480, isTablet: false, isLandscape: false },
  { width: 600, height: 900, isTablet: true, isLandscape: false },
])('a browser window: %j', ({ isTablet, isLandscape, ...size }) => {
  expect(browserWindow(size).isTablet).toBe(isTablet)
  expect(isBrowserLandscape(size)).toBe(isLandscape)
})

test.each([
  ['#FFF', { r: 255, g: 255, b: 255 }, 'rgba(255, 255, 255, 0.5)'],
  ['54CA84', { r: 84, g: 202, b: 132 }, 'rgba(84, 202, 132, 0.5)'],
  ['#000000', { r: 0, g: 0, b: 0 }, 'rgba(0, 0, 0, 0.5)'],
  ['#54CA84FF', null, '#54CA84FF'],
  ['rgba(0,0,0,0.3)', null, 'rgba(0,0,0,0.3)'],
  [' #fff', null, ' #fff'],
  ['white', null, 'white'],
])('%j as a colour', (text, rgb, translucent) => {
  expect(hexToRGB(text)).toEqual(rgb)
  expect(hexToAlpha(text, 0.5)).toBe(translucent)
})

test('a colour from its parts keeps its leading zeros', () => {
  expect(RGBtoHex(84, 202, 132)).toBe('#54ca84')
  expect(RGBtoHex(0, 0, 255)).toBe('#0000ff')
})
