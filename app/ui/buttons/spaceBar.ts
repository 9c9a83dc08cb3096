/** For what can be ticked or chosen. Phones need nothing. */
export const spaceBar: object = {}
