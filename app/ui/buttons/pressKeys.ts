/** Lets the keyboard press what is ticked, chosen or followed. Phones need nothing. */
export const pressKeys: object = {}

/** Lets the keyboard hold down a button, as a finger does. Phones need nothing. */
export const holdKeys = (_onHold?: () => void): object => ({})
