import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import {
  createForm,
  type FormOwnerProps,
  type FormProps,
  type Submission,
} from '../../app/ui/fields/createForm'
import { EmailField } from '../../app/ui/fields/EmailField'
import { InputField } from '../../app/ui/fields/InputField'
import { LocationField } from '../../app/ui/fields/LocationField'
import { PasswordField } from '../../app/ui/fields/PasswordField'
import { TitleField } from '../../app/ui/fields/TitleField'

type Values = { name: string; email: string; password: string }

const Form = createForm<object, Values>(
  ({ createChange, focusField, validate, working, ...form }: FormProps<Values>) => (
    <>
      <InputField
        {...{ focusField, validate }}
        name="name"
        label="Name"
        value={form.name}
        onChange={createChange('name')}
      />
      <EmailField
        {...{ focusField, validate }}
        label="Email"
        value={form.email}
        onChange={createChange('email')}
      />
      <PasswordField
        {...{ focusField, validate }}
        label="Password"
        value={form.password}
        onChange={createChange('password')}
      />
      <Text onPress={form.handleSubmit}>{working ? 'Sending' : 'Send'}</Text>
    </>
  ),
  { name: '', email: '', password: '' },
  ['name'],
)

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)
const read = (label: string) => screen.getByLabelText(label).props.value
const ada = { name: 'Ada', email: 'ada@service.test', password: 'secret' }

function fillIn(values: Values, owner: FormOwnerProps<Values> = {}) {
  const submissions: Submission<Values>[] = []
  render(<Form {...owner} onSubmit={(submission) => void submissions.push(submission)} />)
  type('Name', values.name)
  type('Email', values.email)
  type('Password', values.password)
  fireEvent.press(screen.getByText('Send'))
  return submissions
}

test.each([
  { wrong: { name: '' }, says: 'Please enter a value.' },
  { wrong: { email: 'ada@service' }, says: 'Please check your email address' },
  { wrong: { password: 'short' }, says: 'Please check your password' },
])('a form is not sent with $wrong', ({ wrong, says }) => {
  const submissions = fillIn({ ...ada, ...wrong })
  expect(submissions).toEqual([])
  expect(screen.getByText(says)).toBeTruthy()
})

test('a form keeps everything when it is refused, and is empty after a success', () => {
  const submissions = fillIn(ada)
  expect(submissions).toEqual([expect.objectContaining(ada)])

  act(() => submissions[0]?.onReject())
  expect([read('Name'), read('Email'), read('Password')]).toEqual(Object.values(ada))

  fireEvent.press(screen.getByText('Send'))
  act(() => submissions[1]?.onSuccess())
  expect([read('Name'), read('Email'), read('Password')]).toEqual(['', '', ''])
})

test('an address is sent without the blank with which phones complete it', () => {
  const submissions = fillIn({ ...ada, email: `${ada.email} ` })
  expect(submissions).toEqual([expect.objectContaining(ada)])
})

test('a form that stays open after a success can be sent again', () => {
  const handleSuccess = jest.fn()
  const submissions = fillIn(ada, { onSuccess: handleSuccess })
  act(() => submissions[0]?.onSuccess('saved'))
  expect(handleSuccess.mock.calls).toEqual([['saved']])

  type('Name', 'Grace')
  fireEvent.press(screen.getByText('Sending'))
  expect(submissions[1]).toMatchObject({ ...ada, name: 'Grace' })
})

test('an owner can keep the values itself', () => {
  const changes: unknown[] = []
  const submissions = fillIn(ada, {
    fields: { ...ada, name: 'Grace' },
    onChange: (change) => void changes.push(change),
  })
  expect(changes).toContainEqual({ name: 'name', value: 'Ada' })
  expect(read('Name')).toBe('Grace')
  expect(submissions).toEqual([expect.objectContaining({ name: 'Grace' })])
})

test.each([
  { errors: { name: ['is taken'] }, says: 'Name: is taken' },
  { errors: { name: ['Your name is taken'] }, says: 'Your name is taken' },
  { errors: { name: ['is taken'] }, error: 'No connection', says: 'No connection' },
  { errors: { other: ['is taken'] }, hint: 'As others see it', says: 'As others see it' },
])('under a field stands "$says"', ({ says, ...props }) => {
  render(<InputField name="name" label="Name" value="Ada" {...props} />)
  expect(screen.getByText(says)).toBeTruthy()
})

test('a title that is being typed is not undone by an older one that arrives', () => {
  const changeTitle = jest.fn()
  const field = (title: string) => (
    <TitleField id="1" title={title} changeTitle={changeTitle} placeholder="Title" />
  )
  render(field('Fog'))
  type('Title', 'Morning fog')
  screen.rerender(field('Morning'))
  expect(read('Title')).toBe('Morning fog')

  type('Title', '')
  expect(changeTitle.mock.calls).toEqual([['Morning fog'], [null]])
  fireEvent(screen.getByLabelText('Title'), 'blur')
  expect(read('Title')).toBe('Morning')
})

describe('the place of an upload', () => {
  const paris = { place_id: 'p1', description: 'Paris, France' }
  const details = {
    place_id: 'p1',
    geometry: { location: { lat: 48.9, lng: 2.4 } },
    address_components: [{ types: ['country'], long_name: 'France', short_name: 'FR' }],
  }

  async function search(result: object) {
    jest.useFakeTimers()
    const changeLocation = jest.fn()
    global.fetch = async (address) =>
      Response.json(String(address).includes('autocomplete') ? { predictions: [paris] } : result)
    const field = (google_place_id: string, name: string) => (
      <LocationField
        location={{ google_place_id, name, longitude: 10.7, latitude: 59.9 }}
        changeLocation={changeLocation}
      />
    )
    render(field('o1', 'Oslo'))
    const wait = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)))
    type('Enter Location', 'par')
    await wait()
    return { changeLocation, wait, moveTo: () => screen.rerender(field('b1', 'Bergen')) }
  }

  test('is stored when a suggestion is picked', async () => {
    const { changeLocation, wait } = await search({ result: details })
    fireEvent.press(screen.getByText('Paris, France'))
    await wait()
    expect(changeLocation.mock.calls).toEqual([
      [
        {
          google_place_id: 'p1',
          name: 'Paris, France',
          latitude: 48.9,
          longitude: 2.4,
          city: null,
          state_code: null,
          country: 'France',
        },
      ],
    ])
  })

  test('stays when nothing is picked, or the lookup fails; another one takes its place', async () => {
    const { changeLocation, wait, moveTo } = await search({ status: 'NOT_FOUND' })
    fireEvent(screen.getByLabelText('Enter Location'), 'blur')
    expect(read('Enter Location')).toBe('Oslo')

    type('Enter Location', 'paris')
    await wait()
    fireEvent.press(screen.getByText('Paris, France'))
    await wait()
    expect(changeLocation).not.toHaveBeenCalled()
    expect(read('Enter Location')).toBe('Oslo')
    const sorry = 'Sorry, something went wrong. Please try again.'
    expect(screen.getByText(sorry)).toBeTruthy()

    type('Enter Location', 'rom')
    type('Enter Location', 'par')
    await wait()
    fireEvent.press(screen.getByText('Paris, France'))
    moveTo()
    await wait()
    expect(read('Enter Location')).toBe('Bergen')
    expect(screen.queryByText(sorry)).toBeNull()
  })
})
