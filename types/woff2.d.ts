/** A typeface for the browser: the bundler gives the number of the asset. */
declare module '*.woff2' {
  const asset: number
  export default asset
}
