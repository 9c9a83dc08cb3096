import { act, isHiddenFromAccessibility, screen } from '@testing-library/react-native'
import { pascalCase, uniq } from 'es-toolkit'
import { StyleSheet, type TextStyle, View } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import * as yoga from 'yoga-layout/load'

/** The window, and how much of it the system's bars cover. */
type Phone = {
  width: number
  height: number
  insets: Record<'left' | 'top' | 'right' | 'bottom', number>
}
/** Something that is drawn, and its place in what is around it. */
type Box = {
  host: ReactTestInstance
  style: TextStyle
  outer?: Box
  left: number
  top: number
  width: number
  height: number
}

const loading = yoga.loadYoga()

/**
 * Lays out the rendered tree as a phone does, and names the texts and controls that nobody can get to: they have no size,
 * no scrolling brings them into the window, or not even one line of them fits. What is hidden from screen readers is left
 * out, such as tabs that don't show.
 */
export async function findUnreachable(phone: Phone) {
  const { Config, Node } = await loading
  const config = Config.create()
  config.setErrata(yoga.Errata.All) // as React Native does
  const draw = () => layOut(phone, () => Node.create(config))

  let boxes = draw()
  let places = ''
  // What learns its size may draw something else.
  for (let round = 0; round < 10 && places !== getPlaces(boxes); round++) {
    places = getPlaces(boxes)
    await act(async () => boxes.forEach(reportSize))
    boxes = draw()
  }
  const unreachable = boxes.filter(
    (box) => isUsed(box) && (isCut(box) || !axes.every((axis) => canReach(box, axis, phone))),
  )
  return uniq(unreachable.filter(({ host }) => !isHiddenFromAccessibility(host)).map(getName))
}

const getPlaces = (boxes: readonly Box[]) =>
  boxes.map(({ left, top, width, height }) => [left, top, width, height]).join()

/** Uses Yoga, React Native's own engine: browsers take some styles otherwise. */
function layOut({ width, height }: Phone, createNode: () => yoga.Node) {
  const nodes = new Map<Box, yoga.Node>()

  function add(host: ReactTestInstance, outer?: Box) {
    const style: TextStyle = {
      ...(is(host, 'Modal') && { position: 'absolute', width, height }),
      ...(isScrollView(host) && getScrollStyle(host)),
      ...(outer && isScrollView(outer.host) && getContentStyle(outer)),
      ...StyleSheet.flatten(host.props['style']),
    }
    const box = { host, style, outer, left: 0, top: 0, width: 0, height: 0 }
    const node = createNode()
    nodes.set(box, node)
    for (const [name, value] of Object.entries(style)) setStyle(node, name, value)
    if (isText(host)) node.setMeasureFunc(createMeasure(getText(host), style, host.props))
    else for (const child of getShown(host)) node.insertChild(add(child, box), node.getChildCount())
    return node
  }

  const root = add(getHosts(screen.UNSAFE_root)[0]!)
  root.calculateLayout(width, height)
  for (const [box, node] of nodes) Object.assign(box, node.getComputedLayout())
  root.freeRecursive()
  return [...nodes.keys()]
}

function reportSize(box: Box) {
  const { host, outer, left: x, top: y, width, height } = box
  if (host.parent?.instance) measured.set(host.parent.instance, box)
  host.props['onLayout']?.({ nativeEvent: { layout: { x, y, width, height } }, persist() {} })
  if (outer && isScrollView(outer.host)) outer.host.props['onContentSizeChange']?.(width, height)
}

/** Long lists ask for the sizes of their entries by themselves. */
const measured = new WeakMap<object, Box>()
jest.mocked(View.prototype.measureLayout).mockImplementation(function (this: View, _, tell) {
  const { width, height } = measured.get(this) ?? { width: 0, height: 0 }
  tell(0, 0, width, height)
})

const axes = [
  ['left', 'width', 'right'],
  ['top', 'height', 'bottom'],
] as const

/** Whether the middle of a box can come to lie in the window, however people scroll. */
function canReach(box: Box, [start, size, end]: (typeof axes)[number], phone: Phone) {
  let from = box[size] / 2
  let to = from
  for (let inner = box; inner.outer && !is(inner.host, 'Modal'); inner = inner.outer) {
    const { host, style, [size]: room } = inner.outer
    const { scale, [start]: share } = getTransform(inner.style)
    const shift = inner[start] + inner[size] * (share + (1 - scale) / 2)
    from = shift + from * scale
    to = shift + to * scale
    const isAlong = (style.flexDirection === 'row') === (size === 'width')
    if (isScrollView(host) && isAlong && host.props['scrollEnabled'] !== false)
      from -= Math.max(0, inner[size] - room)
    if (style.overflow && style.overflow !== 'visible') {
      from = Math.max(from, 0)
      to = Math.min(to, room)
    }
  }
  from = Math.max(from, phone.insets[start])
  to = Math.min(to, phone[size] - phone.insets[end])
  return box[size] > 0 && from <= to
}

/** Stories are scaled to fit the window, and scatter words by shares of their size. Moves by points are animations. */
function getTransform({ transform }: TextStyle) {
  const moves = Object.assign({ scale: 1 }, ...(Array.isArray(transform) ? transform : []))
  const getShare = (move: unknown) => (typeof move === 'string' ? parseFloat(move) / 100 : 0)
  return { scale: moves.scale, left: getShare(moves.translateX), top: getShare(moves.translateY) }
}

const is = ({ type }: ReactTestInstance, name: string) => type === name
const isScrollView = (host: ReactTestInstance) => is(host, 'RCTScrollView')
const isText = (host: ReactTestInstance) => is(host, 'Text') || is(host, 'TextInput')
/** Whether people read or press it. */
const isUsed = (box: Box) => box.host.props['onClick'] || (isText(box.host) && getName(box).trim())

/** Where room is short, phones shrink a text below the height of its line. Browsers never do. */
function isCut({ host, style, height }: Box) {
  const { fontSize = 14, lineHeight = 1.2 * fontSize } = style
  return is(host, 'Text') && height < lineHeight - 1
}

const getName = ({ host }: Box): string => host.props['accessibilityLabel'] ?? getText(host)
const getText = ({ props, children }: ReactTestInstance): string =>
  children.map((child) => (typeof child === 'string' ? child : getText(child))).join('') ||
  props['value'] ||
  props['placeholder'] ||
  ''

/** The outermost views and texts that a component draws. */
const getHosts = (component: ReactTestInstance): ReactTestInstance[] =>
  component.children.flatMap((child) => {
    if (typeof child === 'string') return []
    return typeof child.type === 'string' ? child : getHosts(child)
  })

/** Covered screens stay mounted, and beside the content of a scroll view stands what refreshes it. */
function getShown(host: ReactTestInstance) {
  const hosts = getHosts(host).filter(({ props }) => props['activityState'] !== 0)
  return is(host, 'RNSScreenStack') || isScrollView(host) ? hosts.slice(-1) : hosts
}

const getScrollStyle = ({ props }: ReactTestInstance): TextStyle => ({
  flexGrow: 1,
  flexShrink: 1,
  flexDirection: props['horizontal'] ? 'row' : 'column',
  overflow: 'scroll',
})
const getContentStyle = ({ host, style }: Box): TextStyle => ({
  flexDirection: style.flexDirection,
  ...StyleSheet.flatten(host.props['contentContainerStyle']),
})

/** Measures a text as if each letter were half as wide as high. */
function createMeasure(
  text: string,
  { fontSize = 14, lineHeight = 1.2 * fontSize }: TextStyle,
  { numberOfLines = 0 }: ReactTestInstance['props'],
): yoga.MeasureFunction {
  const lengths = text.split('\n').map((line) => (line.length * fontSize) / 2)
  const fit = (size: number, room: number) => (Number.isNaN(room) ? size : Math.min(size, room))
  return (maxWidth, _widthMode, maxHeight) => {
    const width = fit(Math.max(...lengths), maxWidth)
    const lines = lengths.reduce((sum, length) => sum + Math.ceil(length / (width || 1) || 1), 0)
    return { width, height: fit(Math.min(lines, numberOfLines || lines) * lineHeight, maxHeight) }
  }
}

const edges = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', '']
const gaps = ['columnGap', 'rowGap', 'gap']
const words: Record<string, Record<string, unknown>> = {
  alignContent: yoga.Align,
  alignItems: yoga.Align,
  alignSelf: yoga.Align,
  display: yoga.Display,
  flexDirection: yoga.FlexDirection,
  flexWrap: { ...yoga.Wrap, Nowrap: yoga.Wrap.NoWrap },
  justifyContent: yoga.Justify,
  overflow: yoga.Overflow,
  positionType: yoga.PositionType,
}

/** Tells Yoga a style. It has no setters for colours and the like. */
function setStyle(node: yoga.Node, name: string, value: unknown) {
  if (value === undefined) return
  const [, group = 'position', edge = name === 'inset' ? '' : pascalCase(name)] =
    /^(margin|padding|border)(.*?)(?:Width)?$/.exec(name) ?? []
  if (edges.includes(edge)) return set(node, group, edges.indexOf(edge), value)
  if (gaps.includes(name)) return set(node, 'gap', gaps.indexOf(name), value)
  const property = name === 'position' ? 'positionType' : name
  set(node, property, words[property]?.[pascalCase(`${value}`)] ?? value)
}

function set(node: yoga.Node, property: string, ...values: unknown[]) {
  const setter: unknown = Reflect.get(node, `set${pascalCase(property)}`)
  if (typeof setter === 'function') setter.apply(node, values)
}
