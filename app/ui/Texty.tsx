import {
  type ComponentType,
  cloneElement,
  Fragment,
  type ReactElement,
  type ReactNode,
} from 'react'
import { type StyleProp, Text, type TextStyle, View } from 'react-native'

type Values = Readonly<Record<string, unknown>>
type Props<Meta extends Values> = {
  /** A text with placeholders for values, such as "%{count} photos". */
  text: string
  /** The values. */
  meta?: Meta
  /** Draw a value as something else than text. */
  renderers?: { readonly [Key in keyof Meta]?: (value: Meta[Key]) => ReactNode }
  /** Elements that wrap a value, by the value's key. The one named "default" wraps values whose key has none. */
  wrappers?: Readonly<Record<string, ReactElement<{ children?: ReactNode }>>>
  /** For all pieces that have no wrapper. */
  fragmentStyle?: StyleProp<TextStyle>
  /** The component around all pieces. With `Text`, they flow as one paragraph. */
  wrap?: ComponentType<{ style?: StyleProp<TextStyle>; children?: ReactNode }>
  style?: StyleProp<TextStyle>
}

const PLACE = /%\{(.+?)\}/

/** Interpolates values and components into a text. It may be the service's, so only own properties count. */
export function Texty<Meta extends Values = Record<string, never>>({
  text,
  meta,
  renderers,
  wrappers = {},
  fragmentStyle,
  wrap: Wrap = View,
  style,
}: Props<Meta>) {
  const isKey = (piece: string): piece is keyof Meta & string =>
    meta !== undefined &&
    Object.hasOwn(meta, piece) &&
    meta[piece] !== undefined &&
    meta[piece] !== null &&
    meta[piece] !== false

  const drawText = (piece: string | number) => <Text style={fragmentStyle}>{piece}</Text>

  const drawValue = <Key extends keyof Meta & string>(values: Meta, key: Key) => {
    const value = values[key]
    const renderer = renderers && Object.hasOwn(renderers, key) ? renderers[key] : undefined
    if (renderer) return renderer(value)
    if (typeof value !== 'string' && typeof value !== 'number') return null
    const wrapper = [key, 'default'].find((name) => Object.hasOwn(wrappers, name))
    const element = wrapper && wrappers[wrapper]
    return element ? cloneElement(element, {}, <Text>{value}</Text>) : drawText(value)
  }

  return (
    <Wrap style={style}>
      {text.split(PLACE).map((piece, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces never change places, and may be the same.
        <Fragment key={index}>
          {meta && isKey(piece) ? drawValue(meta, piece) : piece && drawText(piece)}
        </Fragment>
      ))}
    </Wrap>
  )
}
