import { readBool, readText, type JsonObject } from '../json';
import type { Id } from '../paging';

/** Who stands beside a post, a comment or a message. Whom one follows is stored once for all places: `useIsFollowing`. */
export interface Person {
  readonly id: Id;
  readonly username: string;
  readonly profileImage: string;
  readonly isVerified: boolean;
}

/** Some lists tell no more of people than this. Nobody counts as verified there. */
export const faceFields = 'id username profileImage';

export const parseFace = (json: JsonObject): Person => ({
  id: readText(json, 'id'),
  username: readText(json, 'username').toLowerCase(),
  profileImage: readText(json, 'profileImage'),
  isVerified: false,
});

export const personFields = `${faceFields} isVerified`;

export const parsePerson = (json: JsonObject): Person => ({
  ...parseFace(json),
  isVerified: readBool(json, 'isVerified'),
});
