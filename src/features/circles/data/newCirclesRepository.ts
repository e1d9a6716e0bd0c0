import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject, readObjects, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import {
  circleFields,
  optionFields,
  parseCircle,
  parseCircleConfigOption,
  type Circle,
} from '../domain/circle';
import type { CircleChanges, CircleGroup } from '../domain/circleChanges';
import { circleInputOf, circleFailureOf } from './circleChangesRepository';

export const createCircle = (values: CircleChanges, defaultOptions: Circle['options']) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createCircle($circleInput: CirclesInput!) {
        createCircle(createCircleInput: { payload: $circleInput }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'createCircle')),
      { circleInput: circleInputOf(values, defaultOptions) },
    ),
    circleFailureOf('CreateCircleFailure', values),
  );

/** The topics that a circle can have. */
export const listCircleGroups = () =>
  mapFailure(
    runGraphQLQuery(
      `query listGroups($listGroupsRequest: ListGroupsInput!) {
        listGroups(listGroupsRequest: $listGroupsRequest) { edges { node { groupId name } } }
      }`,
      (data) =>
        readObjects(readObject(data, 'listGroups'), 'edges').map((edge): CircleGroup => {
          const group = readObject(edge, 'node');
          return { id: readText(group, 'groupId'), name: readText(group, 'name') };
        }),
      { listGroupsRequest: { isTrending: false, isWithCircles: false } },
    ),
    failureOf('GetGroupsOfCirclesFailure'),
  );

/** The options of a new circle, such as comments, with their default values. */
export const getDefaultCircleConfigOptions = () =>
  mapFailure(
    runGraphQLQuery(
      `query defaultCircleConfigOptions { defaultCircleConfigOptions { options { ${optionFields} } } }`,
      (data) =>
        readObjects(readObject(data, 'defaultCircleConfigOptions'), 'options').map(parseCircleConfigOption),
    ),
    failureOf('GetDefaultCircleConfigFailure'),
  );
