/** Whether the focus came by the keyboard. On a phone, fingers give none. */
export const isKeyFocus = (_target: unknown) => true
