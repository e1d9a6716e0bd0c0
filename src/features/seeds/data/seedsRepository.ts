import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readInt, readObject, readText, type JsonObject } from '../../../core/json';
import {
  connectionFields,
  parseConnection,
  parseEdges,
  type CursorInput,
  type Id,
} from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { basicPersonFields, parseBasicPerson } from '../../../core/session/person';
import { parseSeedAmounts, seedAmountFields, type SeedHolding } from '../domain/seedHolding';

const holdingFields = `circle { id name image imageFile membersCount } ${seedAmountFields}`;

function parseHolding(json: JsonObject): SeedHolding {
  const circle = readObject(json, 'circle');
  const id = readText(circle, 'id');
  if (!id) throw new Error('seeds without a circle');
  return {
    circle: {
      id,
      name: readText(circle, 'name').toLowerCase(),
      image: readText(circle, 'image'),
      imageFile: readText(circle, 'imageFile'),
      membersCount: readInt(circle, 'membersCount'),
    },
    ...parseSeedAmounts(json),
  };
}

export const getMySeedHoldings = (cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query myProfile($cursor: CursorInput!) {
        myProfile { seeds(cursor: $cursor) { ${connectionFields(holdingFields)} } }
      }`,
      (data) => parseConnection(readObject(readObject(data, 'myProfile'), 'seeds'), parseHolding),
      { cursor },
    ),
    failureOf('GetSeedsFailure'),
  );

/** Returns all seedholders at once, those with the most seeds first. */
export const getCircleSeedholders = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getCircleById($circleId: ID!) {
        getCircleById(getCircleByIdInput: { circleId: $circleId }) {
          seedsConnection { edges { node { owner { ${basicPersonFields} } ${seedAmountFields} } } }
        }
      }`,
      (data) =>
        parseEdges(readObject(readObject(data, 'getCircleById'), 'seedsConnection'), (node) => ({
          owner: parseBasicPerson(readObject(node, 'owner')),
          ...parseSeedAmounts(node),
        })),
      { circleId },
    ),
    failureOf('GetSeedholdersFailure'),
  );

interface TransferSeedsInput {
  readonly circleId: Id;
  readonly seedsAmount: number;
  readonly recipientId: Id;
}

export const transferSeeds = (input: TransferSeedsInput, requestId: Id) =>
  runVoidMutation(
    'TransferSeedsFailure',
    `mutation transferSeeds($seedsAmount: Int!, $circleId: ID!, $recipientId: ID!) {
      transferSeeds(
        transferInput: { seedsAmount: $seedsAmount, circleId: $circleId, recipientId: $recipientId }
      ) { success }
    }`,
    { ...input },
    { requestId },
  );
