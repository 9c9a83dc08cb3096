import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { navigate, REHYDRATE, search, searchGetSuggestions } from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import SearchField from '../../app/search/SearchField'
import { SearchSuggestions } from '../../app/search/SearchSuggestions'
import { startApp } from '../app'

const suggestions = {
  data: { id: '1', type: 'suggestions', attributes: { suggestions: ['cats', 'cat nap'] } },
}

async function show(props: ComponentProps<typeof SearchField> = {}) {
  const app = startApp({ answer: (request) => (request.includes('suggest') ? suggestions : 422) })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(navigate('Explore'))
  await app.settle()
  render(
    <Provider store={app}>
      <SearchField autoSuggest {...props} />
      <SearchSuggestions />
    </Provider>,
  )
  const field = screen.getByLabelText('Search for amazing content')
  const press = (key: string) =>
    fireEvent(field, 'keyPress', { nativeEvent: { key }, preventDefault: () => {} })
  return {
    app,
    press,
    settle: app.settle,
    async type(text: string) {
      fireEvent(field, 'focus')
      fireEvent.changeText(field, text)
      await app.settle()
    },
    async submit(...keys: string[]) {
      keys.forEach(press)
      fireEvent(field, 'submitEditing')
      await app.settle()
    },
    getRoute: () => getActiveRoute(app.getState().nav),
  }
}

test.each([
  { vertical: 'photos', first: /search\/photos\?query=%20cat&/ },
  { vertical: 'videos', first: /search\/videos\/\?query=%20cat/ },
  { vertical: 'users', first: /search\/users\/\?query=%20cat/ },
] as const)('typed words search for $vertical first', async ({ vertical, first }) => {
  const { app, type, submit, getRoute } = await show({ vertical })
  await submit()
  expect(getRoute().routeName).toBe('Explore')

  await type(' cat')
  app.requests.length = 0
  await submit()
  expect(app.requests[0]).toMatch(first)
  expect(getRoute()).toMatchObject({ routeName: 'Search', params: { terms: ' cat', key: 'cat' } })
})

test.each([
  { keys: ['ArrowDown', 'ArrowDown'], terms: 'cat nap' },
  { keys: ['ArrowUp', 'ArrowDown'], terms: 'cats' },
  { keys: ['ArrowDown', 'Escape'], terms: 'cat' },
])('after $keys the return key searches for "$terms"', async ({ keys, terms }) => {
  const { type, submit, getRoute } = await show()
  await type('cat')
  await submit(...keys)
  expect(getRoute()).toMatchObject({ routeName: 'Search', params: { terms } })
})

test('a marked suggestion outlasts a late answer, but no further typing', async () => {
  const { app, type, press, submit, settle, getRoute } = await show()
  await type('cat')
  press('ArrowDown')
  act(() => app.dispatch(searchGetSuggestions('cat')))
  await settle()
  await submit()
  expect(getRoute().params).toMatchObject({ terms: 'cats' })

  await type('cat')
  press('ArrowDown')
  await type('cat n')
  await submit()
  expect(getRoute().params).toMatchObject({ terms: 'cat n' })
})

test('the way back leads through the earlier searches and then off the screen', async () => {
  const { app, settle, getRoute } = await show({ iconBackPress: true })
  for (const terms of ['cats', 'dogs']) {
    act(() => {
      app.dispatch(search(terms))
      app.dispatch(navigate('Search', { terms }))
    })
    await settle()
  }
  fireEvent.press(screen.getByLabelText('Go back'))
  expect(screen.getByDisplayValue('cats')).toBeTruthy()
  expect(getRoute().routeName).toBe('Search')
  fireEvent.press(screen.getByLabelText('Go back'))
  expect(getRoute().routeName).toBe('Explore')
})

test('an instant search waits for a pause, and is dropped with the words', async () => {
  const { app, type, settle } = await show({ instant: true })
  const field = screen.getByLabelText('Search for amazing content')
  await type('cats')
  expect(app.requests).toContainEqual(expect.stringMatching(/photos\?query=cats/))

  app.requests.length = 0
  fireEvent.changeText(field, 'dogs')
  fireEvent.changeText(field, '')
  await settle()
  expect(app.requests).toEqual([])
})
