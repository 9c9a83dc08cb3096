/** The package's default bundle requires modules of Node, on which Metro fails. */
export const loadExifReader = () => import('exifreader/src/exif-reader.js')
