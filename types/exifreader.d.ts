declare module 'exifreader/src/exif-reader.js' {
  export * from 'exifreader'
}
