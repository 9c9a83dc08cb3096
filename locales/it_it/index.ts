export { it as dateWords } from 'date-fns/locale/it'
export { default as texts } from './strings.yml'
