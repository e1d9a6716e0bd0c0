import { readInt, readNumber, readObject, readObjects, type JsonObject } from '../../../core/json';
import { parsePerson, personFields, type Person } from '../../../core/session/person';

/** A member of a circle, and how they stand in its election. */
export interface DirectorCandidate {
  readonly user: Person;
  readonly votesCount: number;
  /** 0 to 100. */
  readonly votesPercent: number;
  /** 1 leads, 0 has no votes. */
  readonly position: number;
  /** Votes ahead of the next one. */
  readonly margin: number;
}

/** Who leads a circle's election, and whom the signed-in person votes for. */
export interface DirectorElection {
  readonly allVotes: readonly DirectorCandidate[];
  readonly myVotes: readonly DirectorCandidate[];
  /** Each is a vote. */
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
