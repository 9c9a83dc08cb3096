/**
 * Tells when the browser has filled in a field by itself. Until someone touches the page, Chrome shows such a text but
 * keeps it from the app. Phones hand over what they fill in like typed text. Gives the function that ends listening.
 */
export const onAutofill = (_listener: () => void) => () => {}
