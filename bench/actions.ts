/*
 * Measures how many actions a second the app's store handles beside plain redux. `bench/store.ts`
 * is bundled once, outside the timed runs, and `compare` then starts the bundle in turn for either
 * side.
 */
import { execFileSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { build, type Plugin } from 'esbuild'
import { read } from '../scripts/transformer'
import { compare, type Measure, type Row, type Setup } from './figures'

const rows: readonly Row[] = [
  { label: 'Million actions a second', figure: 'rate', digits: 2, target: 'at least 4' },
]

/** The whole store of the app, with all slices and streams, beside plain redux with as many slices. */
export const actions = ({ references }: Setup): readonly Measure[] => [
  { rows, run: () => measure(`${references}/store.mjs`) },
]

const texts: Plugin = {
  name: 'texts',
  setup: ({ onLoad }) =>
    onLoad({ filter: /\.yml$/ }, ({ path }) => ({
      contents: JSON.stringify(read(readFileSync(path, 'utf8'), path)),
      loader: 'json',
    })),
}

async function measure(file: string) {
  // The banner gives bundled CommonJS code a `require`, which ES modules lack. Web variants of a
  // file win, as their extensions come first.
  await build({
    entryPoints: ['bench/store.ts'],
    outfile: file,
    bundle: true,
    platform: 'node',
    format: 'esm',
    mainFields: ['module', 'main'],
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.jsx', '.js', '.json'],
    loader: { '.js': 'jsx', '.svg': 'empty', '.png': 'empty', '.jpg': 'empty' },
    plugins: [texts],
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
    banner: {
      js: "import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);",
    },
    logLevel: 'error',
  })
  const run = (side: string) => async () => {
    // A new process for each run keeps compiled code and heap from carrying over. A failing one
    // throws, and `getLines` prints the reason.
    const text = execFileSync(process.execPath, [file, side], { encoding: 'utf8' })
    // Without a line such as "rate 4.25" this is NaN, which the table shows as a dash.
    return { rate: Number(/^rate (.*)$/m.exec(text)?.[1]) }
  }
  return compare(run('app'), run('plain'))
}
