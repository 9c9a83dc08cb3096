import { add } from 'date-fns/add'
import type { Time } from '../core/api'

/** When something that is saved now is too old to be used. */
export const getExpireKey = (amount: number, unit: 'hours' | 'days' = 'hours'): Time =>
  add(new Date(), { [unit]: amount }).toISOString()
