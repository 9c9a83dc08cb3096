/** The web origin that delivered the app; phones have none. */
export const pageOrigin: string | undefined = undefined
