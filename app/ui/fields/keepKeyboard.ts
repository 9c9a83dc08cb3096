/** For buttons that are pressed while someone types: in browsers, a click would take the focus from the field. */
export const keepKeyboard = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as object
