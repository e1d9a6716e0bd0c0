import { readInt, readNumber, readObject, readObjects, type JsonObject } from '../../../core/json';
import { parsePerson, personFields, type Person } from '../../../core/session/person';

/** A member of a circle, with their result in its election. */
export interface DirectorCandidate {
  readonly user: Person;
  readonly votesCount: number;
  /** 0 to 100. */
  readonly votesPercent: number;
  /** 1 for the leader; 0 without votes. */
  readonly position: number;
  /** Votes ahead of the next candidate. */
  readonly margin: number;
}

/** The results of a circle's election, and the signed-in user's own vote. */
export interface DirectorElection {
  readonly allVotes: readonly DirectorCandidate[];
  readonly myVotes: readonly DirectorCandidate[];
  /** Each seed is a vote. */
  readonly mySeedsCount: number;
}

export const candidateFields = `user { ${personFields} } votesCount votesPercent position margin`;

export const parseCandidate = (json: JsonObject): DirectorCandidate => ({
  user: parsePerson(readObject(json, 'user')),
  votesCount: readInt(json, 'votesCount'),
  votesPercent: readNumber(json, 'votesPercent'),
  position: readInt(json, 'position'),
  margin: readInt(json, 'margin'),
});

export function parseElection(json: JsonObject): DirectorElection {
  const candidates = (list: string) =>
    readObjects(json, list).map((vote) => parseCandidate(readObject(vote, 'candidate')));
  return {
    allVotes: candidates('allVotes'),
    myVotes: candidates('myVotes'),
    mySeedsCount: readInt(json, 'mySeedsCount'),
  };
}
