import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import { connectionFields, firstPage, listOf, parseConnection, parseEdges } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePost, postFields } from '../../posts/domain/parsePost';

/**
 * Loads the next posts for the signed-in user. There is no cursor: each call returns other posts, and the feed starts
 * over after the last one.
 */
export const getFeedPosts = (limit: number) =>
  mapFailure(
    runGraphQLQuery(
      `query getFeed($limit: Int!) { getFeed(limit: $limit) { edges { node { ${postFields} } } } }`,
      (data) => listOf(parseEdges(readObject(data, 'getFeed'), parsePost), true),
      { limit },
    ),
    failureOf('GetPostsFailure'),
  );

/** Loads posts with many reactions. */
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
