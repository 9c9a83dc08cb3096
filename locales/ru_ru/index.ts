export { ru as dateWords } from 'date-fns/locale/ru'
export { default as texts } from './strings.yml'
