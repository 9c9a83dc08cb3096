import type * as phone from './useBottomInset'

export const useBottomInset: typeof phone.useBottomInset = () => 0
