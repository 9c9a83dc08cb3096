/** The name of a component in messages and developer tools. Higher-order components put their own name before it. */
export const getDisplayName = ({ displayName, name }: { displayName?: string; name?: string }) =>
  displayName || name || 'Component'
