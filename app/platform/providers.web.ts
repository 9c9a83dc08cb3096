import type * as phone from './providers'

// These SDKs are for phones. In a browser people join by e-mail.

const nothing = async () => undefined

export const hasProviders: typeof phone.hasProviders = () => false
export const hasOneTap: typeof phone.hasOneTap = () => false
export const hasApple: typeof phone.hasApple = async () => false
export const askFacebook: typeof phone.askFacebook = nothing
export const leaveFacebook: typeof phone.leaveFacebook = nothing
export const askGoogle: typeof phone.askGoogle = nothing
export const askOneTap: typeof phone.askOneTap = nothing
export const askApple: typeof phone.askApple = nothing
