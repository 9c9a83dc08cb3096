import { Marked, type Token, type TokenizerExtension } from 'marked'

/** The service's own elements in articles: the name and the tag of each, and the attribute with its id or address. */
const elements = {
  youTubeVideo: { tag: /^<youtube[^>]*>[\s\S]*?<\/youtube>/, value: /id="(.*?)"/ },
  ombrixVideo: { tag: /^<ombrix-video[^>]*>[\s\S]*?<\/ombrix-video>/, value: /id="(.*?)"/ },
  ombrixImage: { tag: /^<ombrix-image[^>]*>[\s\S]*?<\/ombrix-image>/, value: /id="(.*?)"/ },
  iFrame: { tag: /^<center><iframe[^>]*>[\s\S]*?<\/iframe><\/center>/, value: /src="(.*?)"/ },
}
export type ElementName = keyof typeof elements
const names = Object.keys(elements) as ElementName[]

const element: TokenizerExtension = {
  name: 'element',
  level: 'inline',
  tokenizer(source) {
    for (const name of names) {
      const [raw] = elements[name].tag.exec(source) ?? []
      if (raw) return { type: 'element', raw, name, value: elements[name].value.exec(raw)?.[1] }
    }
    return undefined
  },
}

const GRID = /^<image-grid[^>]*>([\s\S]*?)<\/image-grid>/

/** A grid of images. Only its contents are drawn. */
const grid = (level: 'block' | 'inline'): TokenizerExtension => ({
  name: 'grid',
  level,
  tokenizer(source) {
    const [raw, inner = ''] = GRID.exec(source) ?? []
    if (!raw) return undefined
    const { lexer } = this
    const tokens = level === 'block' ? lexer.blockTokens(inner) : lexer.inlineTokens(inner)
    return { type: 'grid', raw, tokens }
  },
})

const markdown = new Marked({
  extensions: [grid('block'), grid('inline'), element],
  // Text between HTML tags is parsed like any other text.
  tokenizer: { html: () => undefined },
})

/** Captions may contain blank lines, which would split their element. Scripts and styles are for browsers only. */
const clean = (source: string) =>
  source
    .replace(/(<ombrix-(image|video)[^>]*>)[\s\S]*?(<\/ombrix-\2>)/g, '$1$3')
    .replace(/<(script|style)\b[\s\S]*?(<\/\1>|$)/gi, '')

export const parse = (source: string): Token[] => markdown.lexer(clean(source))

type OwnElement = { type: 'element'; name: ElementName; value?: string }
export const isElement = (token: Token | OwnElement): token is OwnElement =>
  token.type === 'element'

/** Whether a token is drawn as a block of its own, instead of within the text. */
const isTile = ({ type }: Token) => type === 'element' || type === 'image' || type === 'grid'
const childrenOf = (token: Token): Token[] => ('tokens' in token && token.tokens) || []
const holdsTile = (token: Token): boolean => isTile(token) || childrenOf(token).some(holdsTile)

/** Cuts a paragraph where a tile stands in it: gives stretches of text, and the tiles between them. */
export function cut(tokens: readonly Token[]): (Token | Token[])[] {
  const pieces: (Token | Token[])[] = []
  for (const token of tokens) {
    const last = pieces.at(-1)
    if (isTile(token)) pieces.push(token)
    else if (holdsTile(token)) pieces.push(...cut(childrenOf(token)))
    else if (Array.isArray(last)) last.push(token)
    else pieces.push([token])
  }
  return pieces.filter((piece) => !Array.isArray(piece) || piece.some(({ raw }) => raw.trim()))
}
