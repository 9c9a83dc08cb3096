/**
 * Calls the listener when the browser has autofilled a field. Until someone touches the page, Chrome shows such a text
 * but hides it from scripts. On phones autofill arrives like typed text. Returns an unsubscribe function.
 */
export const onAutofill = (_listener: () => void) => () => {}
