import { Fragment } from 'react'

/** Only phones need one: in a browser the package can wait for the first sheet. */
export const GestureRoot = Fragment
