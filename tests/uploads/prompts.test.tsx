import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { BehaviorSubject } from 'rxjs'
import {
  AUTH_OUT,
  CHALLENGE_INTEREST,
  closeToggle,
  ME_LOADED,
  MY_COMMUNITIES_LOAD,
  navigate,
  openToggle,
  type PickedFile,
  UPLOAD_ACCEPT,
  UPLOAD_EDIT_CLOSE,
  UPLOAD_ERROR,
  UPLOADS_READY,
} from '../../app/core/actions'
import { configStream, remoteConfigDefaults } from '../../app/core/config'
import { getActiveRouteName } from '../../app/core/navigation/state'
import { pickMedia } from '../../app/platform/mediaPicker'
import { getUploadErrors } from '../../app/state/errors'
import { getChallengeInterest } from '../../app/state/events/participation'
import { isToggleOpen } from '../../app/state/toggles'
import { AddMenu } from '../../app/uploads/AddMenu'
import { GlobalUploadButton } from '../../app/uploads/GlobalUploadButton'
import UploadArea from '../../app/uploads/UploadArea'
import { UploadLimitPrompt } from '../../app/uploads/UploadLimitPrompt'
import { GlobalUploadPrompt } from '../../app/uploads/UploadPrompt'
import { startApp } from '../app'
import { currentUser, page } from '../state/samples'

jest.mock('../../app/platform/mediaPicker', () => ({ pickMedia: jest.fn() }))
jest.mock('../../app/platform/haptics', () => ({ playHaptic: () => {} }))

type App = ReturnType<typeof startApp>

function show(element: ReactElement, token = 'a') {
  const app = startApp({ token, answer: () => new Promise<never>(() => {}) })
  return { ...app, open: () => render(<Provider store={app}>{element}</Provider>) }
}
const press = (name: string, role: 'button' | 'tab' | 'checkbox' = 'button') =>
  fireEvent.press(screen.getByRole(role, { name }))

const limits = { max: 10, remaining: 10 }
const mayUpload = { type: ME_LOADED, payload: currentUser(limits) } as const
const mayNot = { ...mayUpload, payload: { ...currentUser(limits), meta: {} } } as typeof mayUpload

const upload = (id: string) => ({
  id,
  name: id,
  medium_id: id,
  upload_url: '/upload',
  fields: {},
  uploaded$: new BehaviorSubject(0),
  request: async () => undefined,
})

const community = (id: string, can_create_post: boolean) =>
  ({
    type: MY_COMMUNITIES_LOAD,
    meta: {},
    payload: page([
      {
        id,
        type: 'community' as const,
        attributes: { name: '', slug: '' },
        meta: { policy: { '1024_community_experience': true, can_create_post } },
      },
    ]),
  }) as const

describe('the tab "Upload"', () => {
  const tab = (
    <GlobalUploadButton label="Upload" isActive={false} onPress={() => {}}>
      <Text>+</Text>
    </GlobalUploadButton>
  )
  const ways: [
    string,
    { token?: string; before: readonly Parameters<App['dispatch']>[0][] },
    object,
  ][] = [
    ['a visitor to join', { token: '', before: [] }, { route: 'Signup', open: ['likeCTA'] }],
    [
      'a visitor to join, though uploads wait for their owner',
      { token: '', before: [{ type: UPLOADS_READY, payload: [upload('1')] }] },
      { route: 'Signup', open: ['likeCTA'] },
    ],
    ['who may not upload to their page', { before: [mayNot] }, { route: 'Me', open: [] }],
    [
      'whose rights are still unknown to the prompt',
      { before: [] },
      { route: 'Home', open: ['upload'] },
    ],
    ['contributors to the prompt', { before: [mayUpload] }, { route: 'Home', open: ['upload'] }],
    [
      'whoever uploads already to the uploads',
      { before: [mayUpload, { type: UPLOADS_READY, payload: [upload('1')] }] },
      { route: 'Upload', open: [] },
    ],
    [
      'members of a community to the menu',
      { before: [mayUpload, community('7', true)] },
      { route: 'Home', open: ['nav_add_menu'] },
    ],
  ]
  test.each(ways)('leads %s, also with a double press', async (_, { token, before }, expected) => {
    const app = show(tab, token)
    app.dispatch(navigate('Home'))
    for (const action of before) app.dispatch(action)
    app.open()
    for (const _ of [1, 2]) press('Upload', 'tab')
    const state = app.getState()
    const open = (['likeCTA', 'upload', 'nav_add_menu'] as const).filter((id) =>
      isToggleOpen(state, id),
    )
    expect({ route: getActiveRouteName(state.nav), open }).toEqual(expected)
  })

  test('opens the menu again as soon as it was closed', () => {
    const app = show(tab)
    for (const action of [mayUpload, community('7', true)]) app.dispatch(action)
    app.open()
    press('Upload', 'tab')
    act(() => void app.dispatch(closeToggle('nav_add_menu')))
    press('Upload', 'tab')
    expect(isToggleOpen(app.getState(), 'nav_add_menu')).toBe(true)
  })

  test.each([
    { left: 3, answer: currentUser(limits), expected: { route: 'Home', isOpen: true } },
    {
      left: 0,
      answer: currentUser({ max: 3, remaining: 0 }),
      expected: { route: 'Me', isOpen: false },
    },
    { left: 'an unknown number', answer: null, expected: { route: 'Me', isOpen: false } },
  ])('asks who has none left today, as of yesterday: $left', async ({ answer, expected }) => {
    const app = startApp({
      token: 'a',
      answer: () => (answer ? { data: answer } : 'no connection'),
    })
    app.dispatch(navigate('Home'))
    app.dispatch({ type: ME_LOADED, payload: currentUser({ max: 3, remaining: 0 }) })
    render(<Provider store={app}>{tab}</Provider>)
    press('Upload', 'tab')
    await app.settle()
    const state = app.getState()
    const isOpen = isToggleOpen(state, 'upload')
    expect({ route: getActiveRouteName(state.nav), isOpen }).toEqual(expected)
  })

  test('tells its owner how many uploads have failed', () => {
    const app = show(tab)
    app.dispatch({ type: UPLOADS_READY, payload: ['1', '2', '3'].map(upload) })
    for (const id of ['1', '3']) app.dispatch({ type: UPLOAD_ERROR, id, payload: 'Lost' })
    app.open()
    expect(screen.getByText('2')).toBeTruthy()
    expect(screen.getByRole('tab', { name: 'Upload, 2 failed' })).toBeTruthy()
    act(() => void app.dispatch({ type: AUTH_OUT, noReq: true }))
    expect(screen.getByRole('tab', { name: 'Upload' })).toBeTruthy()
    expect(screen.queryByText('2')).toBeNull()
  })
})

test.each([
  { canPost: true, action: navigate('PostEdit', { id: '7' }) },
  { canPost: false, action: openToggle('noPostCTA') },
])('a member who may post: $canPost', ({ canPost, action }) => {
  const app = show(<AddMenu />)
  app.dispatch(community('7', canPost))
  app.open()
  press('Create a post')
  expect(app.actions).toContainEqual(action)
})

describe('the prompt', () => {
  const sea: PickedFile = { path: 'file:///sea', mime: 'image/jpeg', width: 4000, height: 3000 }

  test('asks for the agreement, and enters the uploads into the chosen challenge once', async () => {
    jest.mocked(pickMedia).mockResolvedValue([sea])
    const app = show(<GlobalUploadPrompt />)
    app.dispatch({ type: CHALLENGE_INTEREST, id: '401' })
    app.dispatch(openToggle('upload'))
    app.open()

    press('Upload')
    expect(pickMedia).not.toHaveBeenCalled()
    fireEvent.press(screen.getByRole('checkbox'))
    press('Upload')
    await app.settle()
    expect(app.actions).toContainEqual({
      type: UPLOAD_ACCEPT,
      payload: [sea],
      meta: { challenge_id: '401' },
    })
    expect(getActiveRouteName(app.getState().nav)).toBe('Upload')
    expect(isToggleOpen(app.getState(), 'upload')).toBe(false)
    expect(getChallengeInterest(app.getState())).toBeUndefined()
  })

  test.each([
    { from: navigate('Challenge', { id: '401' }), to: 'Challenge' },
    { from: navigate('Home'), to: 'Upload' },
  ])('leads to where it says why a file was refused: $to', async ({ from, to }) => {
    jest.mocked(pickMedia).mockResolvedValue([{ ...sea, width: 400 }])
    const app = show(<GlobalUploadPrompt />)
    app.dispatch(from)
    app.dispatch(openToggle('upload'))
    app.open()
    fireEvent.press(screen.getByRole('checkbox'))
    press('Upload')
    await app.settle()
    expect(getUploadErrors(app.getState())).toHaveLength(1)
    expect(getActiveRouteName(app.getState().nav)).toBe(to)
  })

  test('a challenge is forgotten too when nothing was picked', () => {
    const app = show(<GlobalUploadPrompt />)
    app.dispatch({ type: CHALLENGE_INTEREST, id: '401' })
    app.dispatch(closeToggle('nav_add_menu'))
    expect(getChallengeInterest(app.getState())).toBe('401')
    app.dispatch(closeToggle('upload'))
    expect(getChallengeInterest(app.getState())).toBeUndefined()
  })

  test('says that uploads are paused, and takes none', () => {
    const app = show(<GlobalUploadPrompt />)
    configStream.next({ ...remoteConfigDefaults, base_feature_upload_mode: 'none' })
    app.dispatch(openToggle('upload'))
    app.open()
    expect(screen.getByText('Uploads are paused')).toBeTruthy()
    expect(screen.queryByRole('button', { name: 'Upload' })).toBeNull()
  })
})

describe('the daily limit', () => {
  test.each([
    { limits: {}, count: 3, text: null },
    { limits: { max: 10, remaining: 3 }, count: 0, text: null },
    { limits: { max: 10, remaining: 3 }, count: 3, text: '3 left today' },
    { limits: { max: 10, remaining: 0 }, count: undefined, text: '0 left today' },
  ])('of $limits for $count uploads says $text', ({ limits, count, text }) => {
    render(<UploadLimitPrompt uploadLimits={limits} uploadCount={count} />)
    const shown = screen.queryByText(/left today/)
    expect(shown?.props.children ?? null).toBe(text)
  })

  test('comes back for another number of uploads', async () => {
    jest.useFakeTimers()
    const draw = (count: number) => (
      <UploadLimitPrompt uploadLimits={{ max: 10, remaining: 3 }} uploadCount={count} />
    )
    const { rerender } = render(draw(2))
    press('Got it')
    await act(() => jest.advanceTimersByTimeAsync(1000))
    rerender(draw(2))
    expect(screen.queryByText('3 left today')).toBeNull()
    rerender(draw(4))
    expect(screen.getByText('3 left today')).toBeTruthy()
  })
})

test.each([0, 3])(
  'the own page of %i media tells of uploads under way, not of failed ones',
  (media_count) => {
    const app = show(<UploadArea onUpload={() => {}} />)
    const me = currentUser(limits)
    const attributes = { ...me.attributes, confirmed: true, media_count }
    app.dispatch({ type: ME_LOADED, payload: { ...me, attributes } })
    app.dispatch({ type: UPLOADS_READY, payload: [upload('1'), upload('2')] })
    app.dispatch({ type: UPLOAD_ERROR, id: '1', payload: 'It failed' })
    app.open()
    expect(screen.getByText(/^Uploading 1/)).toBeTruthy()
    act(() => void app.dispatch({ type: UPLOAD_ERROR, id: '2', payload: 'It failed' }))
    expect(screen.queryAllByRole('button', { name: 'Upload' })).toHaveLength(media_count ? 1 : 0)
  },
)

test('the own page leads back to a form that was left without "Submit"', () => {
  const app = show(<UploadArea onUpload={() => {}} />)
  const me = currentUser(limits)
  app.dispatch({
    type: ME_LOADED,
    payload: { ...me, attributes: { ...me.attributes, confirmed: true } },
  })
  app.dispatch({ type: UPLOADS_READY, payload: [upload('1')] })
  app.dispatch(navigate('Upload'))
  app.dispatch(navigate('Me'))
  app.open()
  expect(screen.queryByText(/^Uploading/)).toBeNull()
  press('Submit')
  expect(getActiveRouteName(app.getState().nav)).toBe('Upload')
  act(() => void app.dispatch({ type: UPLOAD_EDIT_CLOSE }))
  expect(screen.getByText(/^Uploading 1/)).toBeTruthy()
})
