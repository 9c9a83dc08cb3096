export { FontGlyph as Glyph } from './FontGlyph'
