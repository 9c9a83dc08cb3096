export const loadExifReader = () => import('exifreader')
