import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { candidateFields, parseCandidate, parseElection } from '../domain/election';

export const getElection = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query getGovernance($circleId: ID!) {
        getGovernance(circleId: $circleId) {
          mySeedsCount
          allVotes { candidate { ${candidateFields} } }
          myVotes { candidate { ${candidateFields} } }
        }
      }`,
      (data) => parseElection(readObject(data, 'getGovernance')),
      { circleId },
    ),
    failureOf('GetElectionFailure'),
  );

/** Finds members by a part of their name. Those with the most votes come first. */
export const searchVoteCandidates = (circleId: Id, search: string, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query searchVoteCandidate($circleId: ID!, $cursor: CursorInput!, $search: String!) {
        searchVoteCandidates(circleId: $circleId, search: $search, cursor: $cursor) {
          ${connectionFields(candidateFields)}
        }
      }`,
      (data) => parseConnection(readObject(data, 'searchVoteCandidates'), parseCandidate),
      { circleId, cursor, search },
    ),
    failureOf('GetElectionCandidatesFailure'),
  );

export const voteForDirector = (circleId: Id, userId: Id) =>
  runVoidMutation(
    'VoteDirectorFailure',
    `mutation voteForDirector($circleId: ID!, $userId: ID!) {
      voteForDirector(userId: $userId, circleId: $circleId) { success }
    }`,
    { circleId, userId },
  );
