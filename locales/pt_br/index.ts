export { ptBR as dateWords } from 'date-fns/locale/pt-BR'
export { default as texts } from './strings.yml'
