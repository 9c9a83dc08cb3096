/** The name of a file chosen on the device. Its path may have slashes or backslashes. */
export const getFileName = ({ filename, path }: { filename?: string; path: string }) =>
  filename || (path.split(/[\\/]/).at(-1) ?? '')
