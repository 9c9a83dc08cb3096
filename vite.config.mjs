// The app for browsers: `npm run dev` and every build. Phones have Metro.
import { readFileSync } from 'node:fs'
import { transformAsync } from '@babel/core'
import react from '@vitejs/plugin-react'
import { defineConfig, loadEnv } from 'vite'
import { compressed } from './scripts/compressed.mjs'
import { mustMatch } from './scripts/mustMatch.mjs'
import { page } from './scripts/page.mjs'
import { answer, start } from './scripts/service.js'
import { read } from './scripts/transformer.js'

const tables = {
  name: 'texts and drawings',
  enforce: 'pre',
  load: {
    filter: { id: /\.(yml|svg)$/ },
    handler: (id) => `export default ${JSON.stringify(read(readFileSync(id, 'utf8'), id))}`,
  },
}

const expo = {
  name: 'expo',
  enforce: 'pre',
  // These modules contain only types, but import them from each other like values.
  load: { filter: { id: /expo-modules-core.src.ts-declarations/ }, handler: () => '' },
  // These modules install `globalThis.expo`, though their packages declare that they have no side effects. The start of
  // the app imports them through `expo`, and chunks that load later rely on it.
  transform: {
    filter: {
      id: [/expo-modules-core.src.index/, /expo-modules-core.src.polyfill/, /expo.src.Expo\.ts$/],
    },
    handler: (code) => ({ code, map: null, moduleSideEffects: true }),
  },
}

// This module of `expo-font` collects fonts on a server, with a Node API that browsers lack. Its version for phones has
// the same functions, but empty.
const fonts = {
  name: 'fonts',
  enforce: 'pre',
  load: {
    filter: { id: /expo-font.build.serverContext\.web\.js$/ },
    handler: (id) => readFileSync(id.replace('.web.js', '.js'), 'utf8'),
  },
}

// Without Reanimated's plugin its animations stand still, and nothing says so.
const worklets = {
  name: 'worklets',
  enforce: 'pre',
  transform: {
    filter: {
      id: { exclude: /node_modules/ },
      code: /from 'react-native-(reanimated|worklets|gesture-handler)'/,
    },
    handler: (code, filename) =>
      transformAsync(code, {
        filename,
        configFile: false,
        sourceMaps: true,
        parserOpts: { plugins: ['typescript', 'jsx'] },
        plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
      }).then(({ code, map }) => ({ code, map })),
  },
}

const service = {
  name: 'local service',
  configureServer({ middlewares }) {
    start() // It prints at once how to sign in.
    middlewares.use((request, response, next) => answer(request, response) || next())
    // As in `backend/main.ts`: a signal alone would leave the uploads behind.
    for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => process.exit())
  },
}

const types = ['.tsx', '.ts', '.mjs', '.js']
const resolve = {
  alias: { 'react-native': 'react-native-web' },
  // The browser's side of each pair of files.
  extensions: [...types.map((type) => `.web${type}`), ...types, '.json'],
}

export default defineConfig(({ mode, command }) => {
  const settings = {
    // Written even when it is not set: else the gallery would be part of each release.
    EXPO_PUBLIC_GALLERY: '',
    ...loadEnv(mode, '.', 'EXPO_PUBLIC_'),
    EXPO_OS: 'web',
  }
  const values = Object.entries(settings).map(([name, value]) => [
    `process.env.${name}`,
    JSON.stringify(value),
  ])
  return {
    publicDir: false,
    plugins: [
      tables,
      mustMatch(expo),
      mustMatch(fonts),
      mustMatch(worklets),
      react(),
      page({ resolve, command, configUrl: settings.EXPO_PUBLIC_REMOTE_CONFIG_URL }),
      service,
      compressed,
    ],
    resolve,
    define: {
      __DEV__: String(command === 'serve'),
      global: 'globalThis',
      ...Object.fromEntries(values),
    },
    server: { port: Number(process.env.PORT ?? 8081), strictPort: true, host: process.env.HOST },
    // Development runs the same bundle as the release: thousands of single modules would load slowly.
    experimental: { bundledDev: true },
    build: {
      outDir: 'dist/web',
      emptyOutDir: true,
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: 1000,
      sourcemap: 'hidden',
      rolldownOptions: {
        moduleTypes: { '.js': 'jsx' },
        checks: {
          moduleLevelDirective: false,
          eval: false,
          ineffectiveDynamicImport: false,
          bundlerTimings: false,
        },
      },
    },
  }
})
