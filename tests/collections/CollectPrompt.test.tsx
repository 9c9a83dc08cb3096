/*
 * Drives the sheet that puts medium 7 into a collection, by its visible buttons and fields,
 * against a store whose service answers as the test says. `open` prepares the store and the sheet;
 * the tests then press, settle, and read the screen, the request log or the alerts. A refusal
 * belongs to the form while that is open, and to the global alerts once the sheet has gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { CollectPrompt } from '../../app/collections/CollectPrompt'
import { COLLECTION_MEDIA_INTEREST, closeToggle, mediaResponse } from '../../app/core/actions'
import { getAlerts } from '../../app/state/alerts'
import { type Answer, startApp } from '../app'
import { collection, medium, page } from '../state/samples'

/**
 * Each POST takes the next answer off the array, so their order matters; a POST beyond the last
 * one gets 404.
 */
async function open(answers: Answer[]) {
  const sky = collection('sky', { title: 'Sky' })
  const app = startApp({
    token: 'a',
    answer: (request) => {
      if (request.startsWith('POST')) return answers.shift() ?? 404
      return request.includes('/me/collections') ? page([sky]) : { data: sky }
    },
  })
  app.dispatch(mediaResponse(medium('7')))
  app.dispatch({ type: COLLECTION_MEDIA_INTEREST, id: '7' })
  render(
    <Provider store={app}>
      <CollectPrompt />
    </Provider>,
  )
  await app.settle()
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
  return { ...app, press }
}

const refused = Response.json({ error_messages: ['Not that name.'] }, { status: 422 })

test('a new collection is asked for once, keeps its words when it is refused, and takes the medium', async () => {
  const made = { data: collection('sea', { title: 'Sea', collection_media_count: 0 }) }
  const { requests, settle, press } = await open([refused, made])
  press('New collection')
  expect(screen.getByRole('button', { name: 'Create collection' })).toBeDisabled()

  const name = screen.getByLabelText('Name')
  fireEvent.changeText(name, 'Sea')
  press('Create collection')
  // Submitting from the keyboard while the first request is unanswered must not send another,
  // hence the count of one POST below.
  fireEvent(name, 'submitEditing')
  await settle()
  expect(requests.filter((request) => request.startsWith('POST'))).toHaveLength(1)
  expect(screen.getByText('Not that name.')).toBeTruthy()
  expect(screen.getByLabelText('Name')).toHaveDisplayValue('Sea')

  press('Create collection')
  // Read before settling: the old message goes when the form is sent again, not when the answer
  // arrives.
  expect(screen.queryByText('Not that name.')).toBeNull()
  await settle()
  // The new collection stands before Sky, and is checked although its own answer gave a count of
  // 0, because the PUT adds the medium afterwards.
  const [first, second] = screen.getAllByRole('checkbox')
  expect(first).toHaveTextContent(/Sea/)
  expect(first).toBeChecked()
  expect(second).not.toBeChecked()
  expect(requests).toContain('PUT /api/v3/collections/sea/media/7')
})

test('a refusal that comes when the sheet has gone is told all the same', async () => {
  const { dispatch, getState, settle, press } = await open([refused])
  press('New collection')
  fireEvent.changeText(screen.getByLabelText('Name'), 'Sea')
  press('Create collection')
  // The sheet closes before the answer is let through. `void` keeps the result of dispatch from
  // `act`, which would take a promise for asynchronous work.
  act(() => void dispatch(closeToggle('collect')))
  await settle()
  expect(getAlerts(getState(), 'global')).toMatchObject([{ text: 'Not that name.' }])
})

test('a refusal goes with its form', async () => {
  const { settle, press } = await open([refused])
  press('New collection')
  fireEvent.changeText(screen.getByLabelText('Name'), 'Sea')
  press('Create collection')
  await settle()
  expect(screen.getByText('Not that name.')).toBeTruthy()
  press('Cancel')
  press('New collection')
  expect(screen.queryByText('Not that name.')).toBeNull()
  expect(screen.getByLabelText('Name')).toHaveDisplayValue('')
})
