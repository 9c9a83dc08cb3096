export { es as dateWords } from 'date-fns/locale/es'
export { default as texts } from './strings.yml'
