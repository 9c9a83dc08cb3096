import { decodeHTML } from 'entities/decode'
import type { Token, Tokens } from 'marked'
import { createElement, Fragment, type ReactNode, useMemo, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../../core/colors'
import { isLink, isWebPage, openLink } from '../../platform/webPage'
import { pressKeys } from '../buttons/pressKeys'
import { Picture } from '../Picture'
import { bold } from '../theme/typography'
import { units } from '../theme/units'
import { cut, type ElementName, isElement, parse } from './parse'

type TextKind =
  | 'text'
  | 'paragraph'
  | 'heading1'
  | 'heading2'
  | 'heading3'
  | 'heading4'
  | 'heading5'
  | 'strong'
  | 'em'
  | 'link'
  | 'listItemBullet'
  | 'listItemNumber'
  | 'listItemOrderedContent'
  | 'listItemUnorderedContent'

type Look = {
  styles?: Readonly<Partial<Record<TextKind, TextStyle>>> & { readonly listItem?: ViewStyle }
  /** Draw the service's own elements; those without a rule are left out. `value` is their id or address. */
  rules?: Readonly<Partial<Record<ElementName, (value: string) => ReactNode>>>
  /** Called with each link that is opened. */
  onLinkPress?: (address: string) => void
}

/** Draws markdown from the service with the app's own components, so that no code in it can run. */
export function MarkdownView({ children, ...look }: Look & { children: string }) {
  const tokens = useMemo(() => parse(children), [children])
  return <View>{drawBlocks(tokens, look)}</View>
}

/** Tokens have no ids that could be keys, so they are passed as separate arguments, which need none. */
const drawAll = <T,>(tokens: readonly T[], draw: (token: T, index: number) => ReactNode) =>
  createElement(Fragment, null, ...tokens.map(draw))

type Block =
  | Tokens.Paragraph
  | Tokens.Text
  | Tokens.Heading
  | Tokens.List
  | Tokens.Blockquote
  | Tokens.Code
  | Tokens.Hr
  | Tokens.Table
  | { type: 'grid'; tokens: Token[] }

const drawBlocks = (tokens: readonly Token[], look: Look, style?: StyleProp<TextStyle>) =>
  drawAll(tokens as readonly Block[], (token) => drawBlock(token, look, style))

function drawBlock(
  token: Block,
  look: Look,
  style: StyleProp<TextStyle> = look.styles?.paragraph,
): ReactNode {
  switch (token.type) {
    case 'paragraph':
      return drawText(token.tokens, look, style)
    case 'text':
      return drawText(token.tokens ?? [token], look, style)
    case 'heading': {
      const level = Math.min(token.depth, 5) as 1 | 2 | 3 | 4 | 5
      return drawText(token.tokens, look, look.styles?.[`heading${level}`], level)
    }
    case 'list':
      return (
        <View style={own.list}>
          {drawAll(token.items, (item, index) => drawItem(token, item, index, look))}
        </View>
      )
    case 'blockquote':
      return <View style={own.quote}>{drawBlocks(token.tokens, look, style)}</View>
    case 'code':
      return <Text style={[look.styles?.text, style, own.code]}>{token.text}</Text>
    case 'hr':
      return <View style={own.rule} />
    case 'table':
      return drawAll([token.header, ...token.rows], (row) => (
        <View style={own.row}>{drawAll(row, (cell) => drawCell(cell, look, style))}</View>
      ))
    case 'grid':
      return drawBlocks(token.tokens, look, style)
    default:
      return null
  }
}

function drawItem(
  { ordered, start }: Tokens.List,
  item: Tokens.ListItem,
  index: number,
  look: Look,
) {
  const { styles = {} } = look
  const text = ordered ? styles.listItemOrderedContent : styles.listItemUnorderedContent
  const mark = ordered ? styles.listItemNumber : styles.listItemBullet
  return (
    <View style={[own.row, styles.listItem]}>
      <Text style={[styles.text, text, mark, own.mark]}>
        {ordered ? `${Number(start) + index}.` : '•'}
      </Text>
      <View style={own.content}>{drawBlocks(item.tokens, look, text)}</View>
    </View>
  )
}

const drawCell = (
  { header, tokens }: Tokens.TableCell,
  look: Look,
  style: StyleProp<TextStyle>,
) => <View style={own.content}>{drawText(tokens, look, [style, header && own.strong])}</View>

/** Pictures and other blocks are drawn between the lines of text. */
const drawText = (
  tokens: readonly Token[],
  look: Look,
  style?: StyleProp<TextStyle>,
  headingLevel?: number,
) =>
  drawAll(cut(tokens), (piece) => {
    if (!Array.isArray(piece)) return drawTile(piece, look)
    const role = headingLevel && {
      accessibilityRole: 'header' as const,
      'aria-level': headingLevel,
    }
    return (
      <Text {...role} style={[look.styles?.text, style]}>
        {drawInline(piece, look)}
      </Text>
    )
  })

function drawTile(token: Token, look: Look): ReactNode {
  if (isElement(token))
    return token.value ? look.rules?.[token.name]?.(decodeHTML(token.value)) : null
  if (token.type === 'grid') return drawText(token['tokens'] ?? [], look, look.styles?.paragraph)
  const { href, text } = token as Tokens.Image
  if (!isWebPage(href)) return null
  return <MarkdownPicture uri={decodeHTML(href)} label={text || undefined} />
}

/** A picture that can't be loaded leaves no gap. */
function MarkdownPicture(picture: { uri: string; label?: string }) {
  const [isMissing, setIsMissing] = useState(false)
  return (
    <View style={isMissing ? own.missing : own.picture}>
      <Picture {...picture} fit="contain" onMissing={setIsMissing} />
    </View>
  )
}

type Piece =
  | Tokens.Text
  | Tokens.Escape
  | Tokens.Strong
  | Tokens.Em
  | Tokens.Del
  | Tokens.Codespan
  | Tokens.Br
  | Tokens.Link
  | Tokens.Tag

const drawInline = (tokens: readonly Token[], look: Look): ReactNode =>
  drawAll(tokens as readonly Piece[], (token) => drawPiece(token, look))

function drawPiece(token: Piece, look: Look): ReactNode {
  switch (token.type) {
    case 'text':
    case 'escape':
      return decodeHTML(token.text).replace(/\s*\n\s*/g, ' ')
    case 'strong':
      return <Text style={[own.strong, look.styles?.strong]}>{drawInline(token.tokens, look)}</Text>
    case 'em':
      return <Text style={[own.em, look.styles?.em]}>{drawInline(token.tokens, look)}</Text>
    case 'del':
      return <Text style={own.del}>{drawInline(token.tokens, look)}</Text>
    case 'codespan':
      return <Text style={own.code}>{token.text}</Text>
    case 'br':
      return '\n'
    case 'link':
      return drawLink(token, look)
    case 'html':
      // Other tags are left out, but the text between them is drawn.
      return /^<br\b/i.test(token.raw) ? '\n' : null
    default:
      return null
  }
}

function drawLink({ href, tokens }: Tokens.Link, look: Look) {
  const address = decodeHTML(href)
  const text = drawInline(tokens, look)
  if (!isLink(address)) return text
  const handlePress = () => {
    openLink(address)
    look.onLinkPress?.(address)
  }
  return (
    <Text accessibilityRole="link" {...pressKeys} style={look.styles?.link} onPress={handlePress}>
      {text}
    </Text>
  )
}

const own = StyleSheet.create({
  list: { marginBottom: units.spacing / 2 },
  row: { flexDirection: 'row' },
  content: { flex: 1 },
  /** Puts the mark of a list item on the first line of its text. */
  mark: { paddingTop: 0, marginRight: units.spacing / 2 },
  quote: { paddingLeft: 2 * units.spacing, borderLeftWidth: 3, borderColor: colors.borderGrey },
  rule: { height: 1, marginVertical: units.spacing, backgroundColor: colors.borderGrey },
  picture: { height: 240, marginBottom: units.spacing },
  missing: { height: 0 },
  strong: bold,
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
  code: { fontFamily: 'monospace' },
})
