export { zhCN as dateWords } from 'date-fns/locale/zh-CN'
export { default as texts } from './strings.yml'
