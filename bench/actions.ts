import { execFileSync } from 'node:child_process'
import { build } from 'esbuild'
import { compare, type Measure, type Row, type Setup } from './figures'

const rows: readonly Row[] = [
  { label: 'Million actions a second', figure: 'rate', digits: 2, target: 'at least 1.2' },
]

/** The whole store of the app, with all slices and streams, beside plain redux with twelve slices. */
export const actions = ({ references }: Setup): readonly Measure[] => [
  { rows, run: () => measure(`${references}/store.mjs`) },
]

async function measure(file: string) {
  await build({
    entryPoints: ['bench/store.ts'],
    outfile: file,
    bundle: true,
    platform: 'node',
    format: 'esm',
    mainFields: ['module', 'main'],
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.jsx', '.js', '.json'],
    loader: { '.js': 'jsx', '.yml': 'empty', '.svg': 'empty', '.png': 'empty', '.jpg': 'empty' },
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
    banner: {
      js: "import { createRequire } from 'node:module'; const require = createRequire(import.meta.url);",
    },
    logLevel: 'error',
  })
  const run = (side: string) => async () => {
    const text = execFileSync(process.execPath, [file, side], { encoding: 'utf8' })
    return { rate: Number(/^rate (.*)$/m.exec(text)?.[1]) }
  }
  return compare(run('app'), run('plain'))
}
