import type * as phone from './clipboard'

export const copyText: typeof phone.copyText = async (text) => {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return false // The browser allows it only right after a press, and on safe connections.
  }
}
