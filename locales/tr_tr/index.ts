export { tr as dateWords } from 'date-fns/locale/tr'
export { default as texts } from './strings.yml'
