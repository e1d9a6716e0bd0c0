import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObjects, readText, readTexts, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import type { Interest } from '../domain/interest';
import type { Gender } from '../domain/OnboardingForm';

export const getTags = (gender: Gender) =>
  mapFailure(
    runGraphQLQuery(
      'query getTags($gender: String!) { getTags(gender: $gender) { id name emoji } }',
      (data) => readObjects(data, 'getTags').map(parseInterest),
      { gender },
    ),
    failureOf('GetInterestsFailure'),
  );

export const getCirclesForTags = (tagIDs: readonly Id[]) =>
  mapFailure(
    runGraphQLQuery(
      'query getCirclesForTags($tagIDs: [ID!]!) { getCirclesForTags(tagIDs: $tagIDs) }',
      (data) => readTexts(data, 'getCirclesForTags'),
      { tagIDs },
    ),
    failureOf('GetCirclesForInterestsFailure'),
  );

const parseInterest = (json: JsonObject): Interest => ({
  id: readText(json, 'id'),
  name: readText(json, 'name'),
  emoji: readText(json, 'emoji'),
});
