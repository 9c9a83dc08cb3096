/** Phones keep what they do when someone turns to another app: nobody needs to be asked. */
export const askBeforeLeaving = (_isBusy: () => boolean) => () => {}
