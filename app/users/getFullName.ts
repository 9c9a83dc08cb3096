type Names = { readonly first_name?: string | null; readonly last_name?: string | null }

/** "Ada Berg"; empty for someone who isn't known yet. */
export const getFullName = (user?: Names) =>
  [user?.first_name, user?.last_name].filter(Boolean).join(' ').trim()
