import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { faceFields, parsePerson } from '../../../core/session/person';
import { parseCircle } from '../../circles/domain/circle';
import { parseSeedAmounts, seedAmountFields, type SeedHolding } from '../domain/seedHolding';

const holdingFields = `circle { id name image imageFile membersCount } ${seedAmountFields}`;

export const getMySeedHoldings = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query myProfile($cursor: CursorInput!) {
        myProfile { seeds(cursor: $cursor) { ${connectionFields(holdingFields)} } }
      }`,
      (data) =>
        parseConnection(readObject(readObject(data, 'myProfile'), 'seeds'), (node): SeedHolding => ({
          circle: parseCircle(readObject(node, 'circle')),
          ...parseSeedAmounts(node),
        })),
      { cursor },
    ),
    failureOf('GetSeedsFailure'),
  );

/** All at once, those with the most seeds first. */
export const getCircleSeedholders = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getCircleById($circleId: ID!) {
        getCircleById(getCircleByIdInput: { circleId: $circleId }) {
          seedsConnection { edges { node { owner { ${faceFields} } ${seedAmountFields} } } }
        }
      }`,
      (data) =>
        parseConnection(readObject(readObject(data, 'getCircleById'), 'seedsConnection'), (node) => ({
          owner: parsePerson(readObject(node, 'owner')),
          ...parseSeedAmounts(node),
        })).items,
      { circleId },
    ),
    failureOf('GetSeedholdersFailure'),
  );

export interface TransferSeedsInput {
  readonly circleId: Id;
  readonly seedsAmount: number;
  readonly recipientId: Id;
}

export const transferSeeds = (input: TransferSeedsInput, requestId: Id) =>
  runSuccessRequest(
    'TransferSeedsFailure',
    `mutation transferSeeds($seedsAmount: Int!, $circleId: ID!, $recipientId: ID!) {
      transferSeeds(
        transferInput: { seedsAmount: $seedsAmount, circleId: $circleId, recipientId: $recipientId }
      ) { success }
    }`,
    { ...input },
    { requestId },
  );
