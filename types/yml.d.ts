/** A table of texts: the bundler makes a module of it. */
declare module '*.yml' {
  const table: { translation: import('i18next').ResourceKey }
  export default table
}
