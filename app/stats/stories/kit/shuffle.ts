export { shuffle } from 'es-toolkit'
