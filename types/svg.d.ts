/** A drawing: the bundler gives its outline, as the `d` of a path. */
declare module '*.svg' {
  const outline: string
  export default outline
}
