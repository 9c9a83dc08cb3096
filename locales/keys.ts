import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parse } from 'yaml'

export type Table = { readonly [name: string]: string | Table }

const source = join(__dirname, 'en_us/strings.yml')
export const target = join(__dirname, 'texts.ts')

/** Every text of a table under its full key. */
export const flatten = (table: Table, path = ''): [key: string, text: string][] =>
  Object.entries(table).flatMap(([name, value]) =>
    typeof value === 'string' ? [[path + name, value]] : flatten(value, `${path}${name}.`),
  )

/** The names of the values that go into a text, each once and in order. */
export const placeholders = (text: string) =>
  [...new Set([...text.matchAll(/{{(\w+)/g)].map(([, name = '']) => name))].sort()

/** A plural form is asked for by its key without the ending. */
export const withoutPlural = (key: string) => key.replace(/_(zero|one|two|few|many|other)$/, '')

/** What the compiler needs to know of the English table: its keys and the values that each text takes. */
export function describeTexts() {
  const english: { translation: Table } = parse(readFileSync(source, 'utf8'))
  const needs = new Map<string, string[]>()
  for (const [key, text] of flatten(english.translation)) {
    const plural = withoutPlural(key)
    const names = [...(needs.get(plural) ?? []), ...placeholders(text)]
    needs.set(plural, plural === key ? names : ['count', ...names])
  }
  const lines = [...needs].map(([key, names]) => {
    const values = [...new Set(names)].map((name) => `'${name}'`).join(' | ')
    return `  '${key}': ${values || 'never'}\n`
  })
  return `// Written by \`npm run texts\`: the keys of the English table, each with the values that its text needs.\nexport type Texts = {\n${lines.join('')}}\n`
}

if (require.main === module) writeFileSync(target, describeTexts())
