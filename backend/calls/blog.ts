/*
 * Answers the two blog requests: the list of articles, latest publishedAt first, and a single
 * article by id, which ends in notFound() when the id is unknown. Both pass the stored article
 * through showArticle, so an article has the same shape in the list and on its own.
 */
import type { BlogPost } from '../../app/core/api'
import { notFound } from '../answer'
import { type Call, page, type Routes } from '../call'
import { faceOf } from '../records/links'
import { slugOf, toTime } from '../records/viewer'
import type { ArticleRecord } from '../world/article'

export const blog: Routes = {
  'GET /api/v3/blog_posts': (call) =>
    page(
      call,
      [...call.world.articles.values()].sort((a, b) => b.publishedAt - a.publishedAt),
      (article) => showArticle(call, article),
      4,
    ),
  'GET /api/v3/blog_posts/:id': (call) => {
    const article = call.world.articles.get(call.params['id'] ?? '')
    if (!article) throw notFound()
    return { data: showArticle(call, article) }
  },
}

function showArticle(call: Call, article: ArticleRecord): BlogPost {
  const author = call.world.users.get(article.userId)
  // An article can outlive its entry in world.users; the empty defaults then give a full_name of
  // '' after the trim.
  const { first_name = '', last_name = '', bio = '' } = author?.profile ?? {}
  return {
    id: article.id,
    type: 'blog_posts',
    attributes: {
      title: article.title,
      slug: slugOf(article.title),
      description: article.description,
      post_type: article.type,
      publish_at: toTime(article.publishedAt),
      medium_id: article.coverId,
      ombrix_markdown: article.body,
      blog_author: {
        avatar: faceOf(call, author),
        full_name: `${first_name} ${last_name}`.trim(),
        bio,
      },
      user: { id: article.userId },
    },
  }
}
