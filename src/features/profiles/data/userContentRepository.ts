import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { commentFields, parseComment } from '../../comments/domain/comment';
import { parsePost, postFields } from '../../posts/domain/parsePost';
import type { ContentCounters, ContentStats } from '../domain/contentStats';

/** Newest first, including posts outside of circles. */
export const getUserPosts = (userId: Id, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query getUserPosts(
        $userId: String!, $sortingType: PostsSortingType!, $cursor: CursorInput!, $returnWithoutCircle: Boolean
      ) {
        getUserPosts(
          userId: $userId
          cursor: $cursor
          sortingType: $sortingType
          returnWithoutCircle: $returnWithoutCircle
        ) { ${connectionFields(postFields)} }
      }`,
      (data) => parseConnection(readObject(data, 'getUserPosts'), parsePost),
      { userId, sortingType: 'NEW', cursor, returnWithoutCircle: true },
    ),
    failureOf('GetUserPostsFailure'),
  );

/** Returns each comment with its post. */
export const getUserComments = (userID: Id, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query getUserComments($userID: ID!, $cursor: CursorInput!) {
        getUserComments(userID: $userID, cursor: $cursor) {
          ${connectionFields(`${commentFields} post { ${postFields} }`)}
        }
      }`,
      (data) =>
        parseConnection(readObject(data, 'getUserComments'), (node) => ({
          comment: parseComment(node),
          post: parsePost(readObject(node, 'post')),
        })),
      { userID, cursor },
    ),
    failureOf('GetUserCommentsFailure'),
  );

export const getContentStats = (userID: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query contentStatsForProfile($userID: String!) {
        contentStatsForProfile(userID: $userID) { likes views }
      }`,
      (data): ContentStats => {
        const stats = readObject(data, 'contentStatsForProfile');
        return { likes: readInt(stats, 'likes'), views: readInt(stats, 'views') };
      },
      { userID },
    ),
    failureOf('GetProfileStatsFailure'),
  );

export const getContentCounters = (userId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getUserContentCounters($userId: ID!) {
        getUserContentCounters(userId: $userId) { likes dislikes commentsLikes commentsDislikes }
      }`,
      (data): ContentCounters => {
        const counters = readObject(data, 'getUserContentCounters');
        return {
          likes: readInt(counters, 'likes'),
          dislikes: readInt(counters, 'dislikes'),
          commentsLikes: readInt(counters, 'commentsLikes'),
          commentsDislikes: readInt(counters, 'commentsDislikes'),
        };
      },
      { userId },
    ),
    failureOf('GetUserContentCountersFailure'),
  );
