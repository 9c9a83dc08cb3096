/** Lets the keyboard press what is ticked, chosen or followed. Phones need nothing. */
export const pressKeys: object = {}
