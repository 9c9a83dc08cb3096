/** Phones keep the state of the app when people switch to another one, so there is nothing to ask. */
export const askBeforeLeaving = (_isBusy: () => boolean) => () => {}
