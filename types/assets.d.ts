declare module '*.png' {
  const picture: number
  export default picture
}
declare module '*.jpg' {
  const picture: number
  export default picture
}
declare module '*.mp4' {
  const video: number
  export default video
}
