/** What a file chosen on the device is called; its path may be written the way of any system. */
export const getFileName = ({ filename, path }: { filename?: string; path: string }) =>
  filename || (path.split(/[\\/]/).at(-1) ?? '')
