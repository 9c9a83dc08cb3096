import Ionicons from '@expo/vector-icons/Ionicons'

type GlyphName = keyof typeof Ionicons.glyphMap

/** Two glyphs that have other names in the present version of the font. */
const renamed: Readonly<Record<string, GlyphName>> = {
  'ios-contacts': 'people',
  'md-lock': 'lock-closed',
}

const isGlyph = (name: string): name is GlyphName => Object.hasOwn(Ionicons.glyphMap, name)

type Props = { name: string; size: number; color: string }

/** A glyph of the icon font; nothing where the font has none of that name. */
export function FontGlyph({ name, size, color }: Props) {
  const glyph = renamed[name] ?? name.replace(/^(ios|md)-/, '')
  if (!isGlyph(glyph)) return null
  return <Ionicons name={glyph} size={size} color={color} style={{ lineHeight: size }} />
}
