import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Provider } from 'react-redux'
import { BehaviorSubject } from 'rxjs'
import {
  MEDIA_LOADED,
  type SharedFile,
  TAGS_ADD,
  UPLOADS_READY,
  type UploadStatus,
} from '../../app/core/actions'
import { Clip } from '../../app/media/Clip'
import { PendingUploadPreview } from '../../app/uploads/PendingUploadPreview'
import TagEditor from '../../app/uploads/TagEditor'
import UploadGrid from '../../app/uploads/UploadGrid'
import { startApp } from '../app'
import { medium } from '../state/samples'

jest.mock('../../app/media/Clip', () => ({ Clip: jest.fn(() => null) }))

const status = (id: string): UploadStatus => ({
  id,
  medium_id: id,
  name: id,
  upload_url: '',
  fields: {},
  uploaded$: new BehaviorSubject(50),
  request: async () => {},
})

/** With uploads under way that have these ids. */
function draw(view: ReactElement, ...ids: string[]) {
  const app = startApp()
  app.dispatch({ type: UPLOADS_READY, payload: ids.map(status) })
  for (const id of ids) app.dispatch({ type: MEDIA_LOADED, payload: medium(id, { title: id }) })
  render(<Provider store={app}>{view}</Provider>)
  return app
}

test.each([
  { count: 4, limit: 4, rest: null },
  { count: 5, limit: 4, rest: '+1' },
  { count: 10, limit: -1, rest: null },
])('a strip counts the tiles that it leaves out: %j', ({ count, limit, rest }) => {
  const ids = Array.from({ length: count }, (_, index) => `${index}`)
  draw(<PendingUploadPreview data={ids} previewLimit={limit} setSelectedItem={() => {}} />, ...ids)
  expect(screen.queryByText(/^\+/)?.props.children ?? null).toBe(rest)
})

test('what another app shares is told to be a video by its type', () => {
  const shared = (fields: Partial<SharedFile>): SharedFile => ({
    url: 'content://7',
    mimeType: 'image/jpeg',
    width: 4000,
    height: 3000,
    approved: true,
    validFileType: true,
    ...fields,
  })
  const clip = { mimeType: 'video/mp4', preview_url: 'content://7' }
  const files = [shared(clip), shared({ ...clip, thumbnail: 'aGk=' }), shared({})]
  draw(<PendingUploadPreview pendingData={files} />)
  expect(jest.mocked(Clip).mock.calls.map(([{ uri, paused }]) => [uri, paused])).toEqual([
    ['content://7', true],
  ])
})

test.each([
  { parentWidth: 500, columns: 2 },
  { parentWidth: 501, columns: 3 },
])('a grid $parentWidth wide has $columns columns', ({ parentWidth, columns }) => {
  draw(<UploadGrid parentWidth={parentWidth} />, '7')
  let box = screen.getByLabelText('7').parent
  const getWidth = () => StyleSheet.flatten(box?.props.style)?.width
  while (box && getWidth() === undefined) box = box.parent
  expect(getWidth()).toBe((parentWidth - 16) / columns)
})

test('media of the library show the tags that all of them have, and get new ones together', () => {
  const app = startApp()
  for (const [id, tags] of [
    ['7', ['x', 'y']],
    ['8', ['y', 'x', 'z']],
  ] as const)
    app.dispatch({ type: MEDIA_LOADED, payload: medium(id, { tags: [...tags] }) })
  render(
    <Provider store={app}>
      <TagEditor selected={['7', '8']} />
    </Provider>,
  )
  const getTags = () =>
    screen
      .getAllByRole('button', { name: /^Delete: / })
      .map(({ props }) => props.accessibilityLabel)
  expect(getTags()).toEqual(['Delete: x', 'Delete: y'])

  const field = screen.getByLabelText('Add a tag')
  fireEvent.changeText(field, '  Night')
  fireEvent(field, 'submitEditing')
  expect(app.actions.at(-1)).toEqual({ type: TAGS_ADD, ids: ['7', '8'], tags: ['night'] })
  expect(getTags()).toEqual(['Delete: x', 'Delete: y', 'Delete: night'])
})
