import type { ComponentType } from 'react'

/** One heading of the gallery, and what stands under it. */
export type Group = { name: string; Group: ComponentType }
