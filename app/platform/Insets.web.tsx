import { Fragment } from 'react'
import type * as phone from './Insets'

/** A browser draws its own bars beside the page. */
export const Insets: typeof phone.Insets = Fragment
