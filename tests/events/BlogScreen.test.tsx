import { fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Provider } from 'react-redux'
import { getBlogPage, mediaResponse, navigate, REHYDRATE } from '../../app/core/actions'
import BlogScreen from '../../app/events/blog/BlogScreen'
import { type Answer, startApp } from '../app'
import { medium, page } from '../state/samples'

const article = (attributes: object) => ({ data: { id: '5', type: 'blog_posts', attributes } })

async function open(answer: (request: string) => Answer | undefined) {
  const app = startApp({ answer: (request) => answer(request) ?? 404 })
  app.dispatch({ type: REHYDRATE, payload: {} })
  app.dispatch(mediaResponse(medium('7', { title: 'Fog' })))
  app.dispatch(mediaResponse(medium('8', { title: '' })))
  app.dispatch(getBlogPage('5'))
  render(
    <Provider store={app}>
      <BlogScreen route={{ key: 'a', routeName: 'Blog', params: { id: '5' } }} />
    </Provider>,
  )
  await app.settle()
  return app
}

test('an article shows its media, films and pages, and leaves out what is gone', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const app = await open((request) => {
    if (request.includes('/media/bulk')) return page([])
    if (!request.endsWith('/blog_posts/5')) return undefined
    return article({
      title: 'A walk',
      medium_id: '9',
      // An invalid date, and no author.
      publish_at: 'soon',
      blog_author: null,
      ombrix_markdown: [
        '<ombrix-image id="7">Caption</ombrix-image>',
        '<ombrix-image id="8"></ombrix-image>',
        '<ombrix-image id="9"></ombrix-image> <ombrix-video id="9"></ombrix-video>',
        '<youtube id="a&b=c"></youtube>',
        '<center><iframe src="https://maps.test/?a=1&amp;b=2"></iframe></center>',
        '<center><iframe src="javascript:alert(1)"></iframe></center>',
        '<script>alert(1)</script> The end',
      ].join('\n\n'),
    })
  })

  expect(screen.getByText(' The end')).toBeTruthy()
  expect(screen.queryByText(/Caption|alert|Published|Written/)).toBeNull()
  expect(screen.getByRole('button', { name: 'Photo' })).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: 'Fog' }))
  expect(app.actions).toContainEqual(navigate('Media', { id: '7' }))

  for (const link of screen.getAllByRole('link')) fireEvent.press(link)
  expect(openUrl.mock.calls).toEqual([
    ['https://www.youtube.com/watch?v=a%26b%3Dc'],
    ['https://maps.test/?a=1&b=2'],
  ])
  // The cover and two places in the text want a photo that was deleted.
  expect(app.requests.filter((request) => request.includes('/media/'))).toEqual([
    'GET /api/v3/media/bulk?ids=9',
  ])
})

test('an article that did not load can be asked for again', async () => {
  let isDown = true
  const app = await open((request) => {
    if (!request.endsWith('/blog_posts/5')) return undefined
    return isDown ? 500 : article({ title: 'A walk', ombrix_markdown: 'Fog came in.' })
  })
  isDown = false
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  await app.settle()
  expect(screen.getByText('Fog came in.')).toBeTruthy()
  // An article without an address can't be shared.
  expect(screen.queryByRole('button', { name: 'Share link' })).toBeNull()
})
