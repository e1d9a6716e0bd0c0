import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { connectionFields, firstPage, listOf, parseConnection, parseEdges } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePost, postFields } from '../../posts/domain/parsePost';

/** The next posts for the signed-in user. There is no cursor and no end: each call brings others, then it starts over. */
export const getFeedPosts = (limit: number) =>
  mapFailure(
    runGraphQLQuery(
      `query getFeed($limit: Int!) { getFeed(limit: $limit) { edges { node { ${postFields} } } } }`,
      (data) => listOf(parseEdges(readObject(data, 'getFeed'), parsePost), true),
      { limit },
    ),
    failureOf('GetPostsFailure'),
  );

/** What many people react to. */
export const getPopularPosts = () =>
  mapFailure(
    runGraphQLQuery(
      `query popularFeed($cursor: CursorInput!) {
        popularFeed { posts(cursor: $cursor) { ${connectionFields(postFields)} } }
      }`,
      (data) => parseConnection(readObject(readObject(data, 'popularFeed'), 'posts'), parsePost),
      { cursor: firstPage() },
    ),
    failureOf('GetPopularFeedFailure'),
  );
