import { addedFaces } from './fonts.web'
import type * as phone from './typefaceRules'

/** Includes only the faces that the page shows. The browser has fetched them already. */
export const getTypefaceRules: typeof phone.getTypefaceRules = async () => {
  const shown = addedFaces.filter(({ face }) => face.status === 'loaded')
  const rules = shown.map(async ({ face: { family, weight, unicodeRange }, file }) => {
    const bytes = new Uint8Array(await (await fetch(file)).arrayBuffer())
    const letters = btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), ''))
    const source = `url(data:font/woff2;base64,${letters})`
    return `@font-face { font-family: ${family}; font-weight: ${weight}; unicode-range: ${unicodeRange}; src: ${source} }`
  })
  return (await Promise.all(rules)).join('\n')
}
