/** For what is pressed while someone types: in a browser the mouse would take the keyboard from the field. */
export const keepKeyboard = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as object
