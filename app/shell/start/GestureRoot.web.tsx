import { Fragment } from 'react'

/** Only phones need a gesture root. In browsers, the package loads with the first sheet. */
export const GestureRoot = Fragment
