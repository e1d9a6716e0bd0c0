import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parsePerson, personFields } from '../../../core/session/person';
import { circleFields, parseCircle } from '../../circles/domain/circle';
import { parseSeedAmounts, seedAmountFields } from '../domain/seedHolding';

export const getMySeedHoldings = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query myProfile($cursor: CursorInput!) {
        myProfile { seeds(cursor: $cursor) { ${connectionFields(`circle { ${circleFields} } ${seedAmountFields}`)} } }
      }`,
      (data) =>
        parseConnection(readObject(readObject(data, 'myProfile'), 'seeds'), (node) => ({
          circle: parseCircle(readObject(node, 'circle')),
          amounts: parseSeedAmounts(node),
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
          seedsConnection { edges { node { owner { ${personFields} } ${seedAmountFields} } } }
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
