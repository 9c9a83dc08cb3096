import { uniq } from 'es-toolkit'
import type { Tag } from '../core/api'

/** Tags as the service keeps them, out of texts that people typed. */
export const toTags = (texts: readonly string[]): Tag[] =>
  uniq(texts.map((text) => text.toLowerCase().trim()).filter(Boolean))
