import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parse } from 'yaml'

/** Texts by name, with those of one subject in a table of their own. */
type Table = { readonly [name: string]: string | Table }

export const target = join(__dirname, 'texts.ts')

/** Every text of a language under its full key. */
export function readTexts(language: string): Map<string, string> {
  const source = readFileSync(join(__dirname, language, 'strings.yml'), 'utf8')
  const texts = (table: Table, path = ''): [string, string][] =>
    Object.entries(table).flatMap(([name, value]) =>
      typeof value === 'object' ? texts(value, `${path}${name}.`) : [[path + name, value]],
    )
  return new Map(texts(parse(source).translation))
}

/** The names of the values that a text takes: those filled in at once and those that a component draws. */
export const getValueNames = (text: string) => ({
  filled: [...new Set(Array.from(text.matchAll(/{{(\w+)/g), ([, name]) => name))].sort(),
  drawn: [...new Set(Array.from(text.matchAll(/%{(\w+)}/g), ([, name]) => name))].sort(),
})

/** What the compiler needs to know of the English table. */
export function describeTexts() {
  const lines = Array.from(readTexts('en_us'), ([key, text]) => {
    const names = getValueNames(text).filled.map((name) => `'${name}'`)
    return `  '${key}': ${names.join(' | ') || 'never'}\n`
  })
  return `// Written by \`npm run texts\`: every key of the English table, with the values that its text takes.
export type Texts = {\n${lines.join('')}}\n`
}

if (require.main === module) writeFileSync(target, describeTexts())
