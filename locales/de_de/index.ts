export { de as dateWords } from 'date-fns/locale/de'
export { default as texts } from './strings.yml'
