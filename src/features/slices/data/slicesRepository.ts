import { failureOf, OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readEnum, readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePerson, personFields } from '../../../core/session/person';
import { parseSlice, sliceFields, sliceRoles, type SliceRole } from '../domain/slice';
import type { SliceChanges } from '../domain/sliceChanges';

/** Retries must use the same `requestId`. */
export const createSlice = (circleId: Id, changes: SliceChanges, requestId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation createSlice($createSliceInput: SliceInput!) {
        createSlice(createSliceInput: { payload: $createSliceInput }) { ${sliceFields} }
      }`,
      (data) => parseSlice(readObject(data, 'createSlice')),
      { createSliceInput: { circleID: circleId, ...sliceInputOf(changes) } },
      { requestId },
    ),
    sliceFailureOf('CreateSliceFailure'),
  );

export const updateSlice = (sliceId: Id, changes: SliceChanges) =>
  mapFailure(
    runGraphQLRequest(
      `mutation updateSlice($sliceId: ID!, $payload: SliceUpdateInput!) {
        updateSlice(updateSliceInput: { sliceId: $sliceId, payload: $payload }) { ${sliceFields} }
      }`,
      (data) => parseSlice(readObject(data, 'updateSlice')),
      { sliceId, payload: sliceInputOf(changes) },
    ),
    sliceFailureOf('UpdateSliceFailure'),
  );

const sliceInputOf = ({ isPrivate, isDiscoverable, picture, ...otherChanges }: SliceChanges) => ({
  ...otherChanges,
  private: isPrivate,
  discoverable: isDiscoverable,
  image: picture && new Upload(picture),
});

/** Converts a failure. A name that is already taken gets its own type, because the user can choose another one. */
const sliceFailureOf =
  <Name extends string>(name: Name) =>
  (cause: GraphQLFailure) =>
    new OperationFailure<Name, 'sliceNameTaken'>(
      name,
      extractGraphQLErrorCode(cause) === 'AlreadyExists' ? 'sliceNameTaken' : 'unknown',
      cause,
    );

export const joinSlice = (sliceId: Id) =>
  runVoidMutation(
    'JoinSliceFailure',
    'mutation joinSlices($sliceId: ID!) { joinSlices(joinSlicesInput: { sliceId: $sliceId }) { success } }',
    { sliceId },
  );

export const leaveSlice = (sliceId: Id) =>
  runVoidMutation(
    'LeaveSliceFailure',
    'mutation leaveSlice($sliceId: ID!) { leaveSlice(leaveSliceInput: { sliceId: $sliceId }) { success } }',
    { sliceId },
  );

/** Approves a user's request to join. */
export const acceptSliceJoinRequest = (sliceId: Id, userId: Id) =>
  mapFailure(
    runGraphQLRequest(
      `mutation accept($acceptRequestInput: AcceptRequestInput!) {
        accept(acceptRequestInput: $acceptRequestInput) { edges { cursorId } }
      }`,
      () => undefined,
      { acceptRequestInput: { sliceId, userRequestedToJoinID: userId } },
    ),
    failureOf('ApproveJoinRequestFailure'),
  );

export const getSliceMembers = (
  sliceId: Id,
  roles: readonly SliceRole[],
  searchQuery: string,
  cursor: CursorInput,
) => {
  // Sends `searchQuery` only if it is needed: a back end that doesn't know it can still list the members.
  const [searchDeclaration, searchArgument, searchVariables] = searchQuery
    ? ['$searchQuery: String', 'searchQuery: $searchQuery', { searchQuery }]
    : ['', '', {}];
  return mapFailure(
    runGraphQLQuery(
      `query slicesMembersConnection($sliceId: ID!, $roles: [SliceRole], $cursor: CursorInput! ${searchDeclaration}) {
        slicesMembersConnection(
          slicesMembersConnectionInput: { sliceId: $sliceId, roles: $roles ${searchArgument} }
          cursor: $cursor
        ) {
          ${connectionFields(`role user { ${personFields} }`)}
        }
      }`,
      (data) =>
        parseConnection(readObject(data, 'slicesMembersConnection'), (node) => ({
          user: parsePerson(readObject(node, 'user')),
          role: readEnum(node, 'role', sliceRoles, 'NONE'),
        })),
      { sliceId, roles, cursor, ...searchVariables },
    ),
    failureOf('GetSliceMembersFailure'),
  );
};
