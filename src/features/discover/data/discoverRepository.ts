import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readObject, readObjects, readText } from '../../../core/json';
import { parseItems } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { circleFields, parseCircle } from '../../circles/domain/circle';

/** Loads groups of circles by topic, each with its most popular circles. */
export const getFeedGroups = () =>
  mapFailure(
    runGraphQLQuery(
      `query feedGroups { feedGroups { group { name } topCircles { ${circleFields} } } }`,
      (data) =>
        readObjects(data, 'feedGroups').map((json) => ({
          name: readText(readObject(json, 'group'), 'name'),
          topCircles: parseItems(readObjects(json, 'topCircles'), parseCircle),
        })),
    ),
    failureOf('GetFeedGroupsFailure'),
  );
