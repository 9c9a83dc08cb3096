import { add } from 'date-fns/add'
import type { Time } from '../core/api'

/** The time at which something that is saved now expires. */
export const getExpireKey = (amount: number, unit: 'hours' | 'days' = 'hours'): Time =>
  add(new Date(), { [unit]: amount }).toISOString()
