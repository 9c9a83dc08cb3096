import type { Action } from '../../app/core/actions'
import { createHandlers } from '../../app/state/media/connectMedia'

jest.useFakeTimers()

test('quick taps fold into two, but each medium and each reaction has taps of its own', () => {
  const sent: string[] = []
  const dispatch = (action: Action) => {
    if ('id' in action) sent.push([action.id, 'variant' in action ? action.variant : ''].join(''))
  }
  const [first, second] = [createHandlers(dispatch, '7'), createHandlers(dispatch, '8')]

  for (let tap = 0; tap < 10; tap++) first.onLike()
  second.onLike()
  first.onReaction('technical')
  first.onReaction('emotional')
  first.onReaction('stylistic')
  first.onReaction('technical')
  expect(sent).toEqual(['7', '8', '7technical', '7emotional', '7stylistic'])

  jest.runAllTimers()
  expect(sent.slice(5)).toEqual(['7', '7technical'])
})
