import { type ComponentProps, lazy, Suspense } from 'react'
import type * as phone from './Glyph'

const FontGlyph = lazy(() =>
  import('./FontGlyph').then(
    (module) => ({ default: module.FontGlyph }),
    // A missing icon must not take its screen down.
    () => ({ default: () => null }),
  ),
)

/** The font and the table of its names are fetched when the first glyph is shown. */
export const Glyph = (props: ComponentProps<typeof phone.Glyph>) => (
  <Suspense>
    <FontGlyph {...props} />
  </Suspense>
)
