export { fr as dateWords } from 'date-fns/locale/fr'
export { default as texts } from './strings.yml'
