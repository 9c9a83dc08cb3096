let address = ''

/** The browser saves the file like any other download. It can be read at the given address until the next one is saved. */
export function download(file: Blob, name: string) {
  URL.revokeObjectURL(address)
  address = URL.createObjectURL(file)
  const link = document.createElement('a')
  link.href = address
  link.download = name
  link.click()
  return address
}
