import { fireEvent, render, screen } from '@testing-library/react-native'
import { Keyboard, Text } from 'react-native'
import { Provider } from 'react-redux'
import { navigate, REHYDRATE } from '../../app/core/actions'
import { getActiveRoute } from '../../app/core/navigation/state'
import SearchButton from '../../app/media/tags/SearchButton'
import SearchLink from '../../app/media/tags/SearchLink'
import SearchRipple from '../../app/media/tags/SearchRipple'
import { startApp } from '../app'

const term = 'visit NYC'
const results = { routeName: 'Search', params: { terms: term } }

test.each([
  { label: '#visit NYC', element: <SearchButton term={term} prefix="#" />, route: results },
  { label: 'Visit NYC', element: <SearchLink term={term} capitalize />, route: results },
  {
    label: 'visit NYC',
    element: <SearchLink term={term} disabled />,
    route: { routeName: 'Home' },
  },
  {
    label: 'A picture',
    element: (
      <SearchRipple term={term}>
        <Text>A picture</Text>
      </SearchRipple>
    ),
    route: results,
    hidesKeyboard: true,
  },
])(
  'a press on "$label" leads to $route.routeName',
  async ({ label, element, route, hidesKeyboard }) => {
    const dismiss = jest.spyOn(Keyboard, 'dismiss').mockClear()
    const app = startApp({ answer: 404 })
    app.dispatch({ type: REHYDRATE, payload: {} })
    app.dispatch(navigate('Home'))
    await app.settle()
    render(<Provider store={app}>{element}</Provider>)

    fireEvent.press(screen.getByText(label))
    await app.settle()
    expect(getActiveRoute(app.getState().nav)).toMatchObject(route)
    expect(app.getState().search.terms === term).toBe(route === results)
    expect(dismiss).toHaveBeenCalledTimes(hidesKeyboard ? 1 : 0)
  },
)
