/** Whether the focus came by the keyboard. On phones it always did: a touch focuses nothing. */
export const isKeyFocus = (_target: unknown) => true
