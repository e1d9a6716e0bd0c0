import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readEnum, readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePost, postFields } from '../../posts/domain/parsePost';
import { allPostsSortingTypes, type PostsSortingType } from '../../posts/domain/SortedPostList';
import type { CircleStats } from '../domain/circleStats';

export const getCirclePosts = (circleId: Id, cursor: CursorInput, sortingType: PostsSortingType) =>
  mapFailure(
    runGraphQLQuery(
      `query getCirclePosts($circleId: String!, $cursor: CursorInput!, $sortingType: PostsSortingType!) {
        sortedCirclePostsConnection(circleId: $circleId, cursor: $cursor, sortingType: $sortingType) {
          ${connectionFields(postFields)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'sortedCirclePostsConnection'), parsePost),
      { circleId, cursor, sortingType },
    ),
    failureOf('GetCircleSortedPostsFailure'),
  );

export const getPostsSortingType = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      'query postsSortingType($circleId: String!) { postsSortingType(circleId: $circleId) }',
      (data) => readEnum(data, 'postsSortingType', allPostsSortingTypes, 'POPULARITY_ALL_TIME'),
      { circleId },
    ),
    failureOf('GetLastUsedSortingOptionFailure'),
  );

export const getCircleStats = (circleID: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query contentStatsForCircle($circleID: String!) {
        contentStatsForCircle(circleID: $circleID) { likes views posts }
      }`,
      (data): CircleStats => {
        const json = readObject(data, 'contentStatsForCircle');
        return {
          likes: readInt(json, 'likes'),
          views: readInt(json, 'views'),
          posts: readInt(json, 'posts'),
        };
      },
      { circleID },
    ),
    failureOf('GetCircleStatsFailure'),
  );
