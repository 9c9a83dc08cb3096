/** Lets the keyboard press checkboxes, radio buttons and links. Phones need nothing for that. */
export const pressKeys: object = {}

/** Lets the keyboard hold down a button, as a finger does. Phones need nothing. */
export const holdKeys = (_onHold?: () => void): object => ({})
