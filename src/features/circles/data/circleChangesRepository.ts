import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { readObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { circleFields, parseCircle } from '../domain/circle';
import type { CircleChanges } from '../domain/circleChanges';

export const updateCircle = (circleId: Id, changes: CircleChanges) =>
  mapFailure(
    runGraphQLRequest(
      `mutation updateCircle($circleId: ID!, $circleInput: CirclesInput!) {
        updateCircle(updateCircleInput: { circleId: $circleId, payload: $circleInput }) { ${circleFields} }
      }`,
      (data) => parseCircle(readObject(data, 'updateCircle')),
      { circleId, circleInput: inputOf(changes) },
    ),
    refusalOf('UpdateCircleFailure', changes),
  );

const inputOf = ({ picture, cover, group, options, language: _, ...texts }: CircleChanges) => ({
  ...texts,
  ...(group && { groupId: group.id }),
  ...(picture && { imageFile: new Upload(picture) }),
  ...(cover && { coverImageFile: new Upload(cover) }),
  ...(options && { options: Object.entries(options).map(([name, value]) => ({ name, value })) }),
});

const types = { AlreadyExists: 'circleNameTaken', InvalidArgument: 'circleNameTooLong' } as const;

/** What the back end refuses of a new name, people can mend. */
const refusalOf =
  <Name extends string>(name: Name, changes: CircleChanges) =>
  (cause: GraphQLFailure) => {
    const code = extractGraphQLErrorCode(cause);
    const isAboutName =
      changes.name !== undefined && (code === 'AlreadyExists' || code === 'InvalidArgument');
    const type = isAboutName ? types[code] : 'unknown';
    return new OperationFailure<Name, (typeof types)[keyof typeof types]>(name, type, cause);
  };
