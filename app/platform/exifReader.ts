/** The package's own bundle asks for modules of Node, which stop the bundler for phones. */
export const loadExifReader = () => import('exifreader/src/exif-reader.js')
