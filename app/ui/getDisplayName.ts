/** What messages and developer tools call a component. Wrappers put their kind before it. */
export const getDisplayName = ({ displayName, name }: { displayName?: string; name?: string }) =>
  displayName || name || 'Component'
