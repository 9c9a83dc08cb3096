import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import { getChallengePage, REHYDRATE } from '../../app/core/actions'
import type { Challenge } from '../../app/core/api'
import { FocusContext } from '../../app/core/navigation/focus'
import ChallengeScreen from '../../app/events/challenge/ChallengeScreen'
import { type Answer, startApp } from '../app'
import { challenge, medium, user } from '../state/samples'

/** A list that has a single page. */
const list = <R,>(data: R[]) => ({ data, pagination: { current_page: 1, total_pages: 1 } })

type Fields = Partial<Challenge['attributes']>

const prize = (id: string) => ({
  id,
  type: 'prizes',
  attributes: { title: `Lens ${id}`, category: '' },
})

const answers = (fields: Fields) => (request: string) => {
  const [, id = '', part] = /challenges\/(\w+)\/?([\w/]*)/.exec(request) ?? []
  if (part === 'prizes') return list(['1', '2', '3', '4', '5'].map(prize))
  if (part === 'photographers') return list([user('2')])
  if (part === 'media') return list([medium(`of-${id}`, { title: `Entry of ${id}` })])
  return part ? list([]) : { data: challenge(id, fields) }
}

async function open(answer: (request: string) => Answer) {
  const app = startApp({ answer })
  app.dispatch({ type: REHYDRATE, payload: {} })
  const draw = (isFocused: boolean) => (
    <Provider store={app}>
      <FocusContext value={isFocused}>
        <ChallengeScreen route={{ key: 'a', routeName: 'Challenge', params: { id: '401' } }} />
      </FocusContext>
    </Provider>
  )
  const visit = async (id: string) => {
    act(() => app.dispatch(getChallengePage(id)))
    await app.settle()
  }
  await visit('401')
  const { rerender } = render(draw(true))
  const leaveAndComeBack = async () => {
    for (const isFocused of [false, true]) rerender(draw(isFocused))
    await app.settle()
  }
  return { ...app, visit, leaveAndComeBack }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test.each<[string, Fields]>([
  ['Loading…', { photographers_count: undefined }],
  ['Be the first to join', { photographers_count: 0 }],
  ['Ada Berg', { photographers_count: 1 }],
  ['Ada Berg and others, 1.2k in all', { photographers_count: 1200 }],
])('who takes part is told as %p', async (text, fields) => {
  await open(answers(fields))
  expect(screen.getByText(text)).toBeTruthy()
})

test('texts lead only to pages, mail and phones', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  await open(
    answers({
      subtitle:
        '[rules](https://rules.test) [run](javascript:alert(1)) [jury](mailto:jury@rules.test)',
      sponsor_name: 'Halden',
      sponsor_link: 'halden.test',
      terms_and_conditions_url: 'intent://scan',
    }),
  )
  for (const link of screen.getAllByRole('link')) fireEvent.press(link)
  const opened = openUrl.mock.calls.map(([address]) => address)
  expect(opened.filter((address) => !/^(https|mailto):/.test(address))).toEqual([])
  expect(opened).toEqual(
    expect.arrayContaining(['https://rules.test', 'mailto:jury@rules.test', 'https://halden.test']),
  )
})

test('who enters once more sees what was handed in since', async () => {
  const entries = ['First']
  const app = await open((request) =>
    request.endsWith('401/media')
      ? list(entries.map((title) => medium(title, { title })))
      : answers({})(request),
  )
  entries.unshift('Second')
  await app.visit('401')
  expect(screen.getByRole('button', { name: 'Second' })).toBeTruthy()
})

test('an ended challenge shows with its cover, if nobody can say who has won', async () => {
  const fields = { end_date: '2020-01-01T00:00:00Z' }
  await open((request) => (request.endsWith('/winner') ? 500 : answers(fields)(request)))
  expect(screen.getByRole('header', { name: 'Challenge 401' })).toBeTruthy()
})

test('who comes back as a hero may join what is for heroes', async () => {
  const fields = { heroes_only: true, submissions_opened_to_user: false }
  const app = await open((request) => answers(fields)(request))
  expect(screen.queryByText('Join challenge')).toBeNull()
  fields.submissions_opened_to_user = true
  await app.leaveAndComeBack()
  expect(screen.getByText('Join challenge')).toBeTruthy()
})

test('a challenge that did not load has a way back and no way to join, and can be asked for again', async () => {
  let isDown = true
  const app = await open((request) => (isDown ? 500 : answers({})(request)))
  expect(screen.getByRole('button', { name: 'Go back' })).toBeTruthy()
  expect(screen.queryByText('Join challenge')).toBeNull()
  isDown = false
  press('Try again')
  await app.settle()
  expect(screen.getByText('Join challenge')).toBeTruthy()
})
