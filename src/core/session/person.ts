import { readBool, readText, type JsonObject } from '../json';
import type { Id } from '../paging';

/** A user as shown next to a post, comment or message. To see if the signed-in user follows them: `useIsFollowing`. */
export interface Person {
  readonly id: Id;
  readonly username: string;
  readonly profileImage: string;
  readonly isVerified: boolean;
}

/** For lists that return only these fields of a user. `isVerified` is always false there. */
export const basicPersonFields = 'id username profileImage';

export const parseBasicPerson = (json: JsonObject): Person => ({
  id: readText(json, 'id'),
  username: readText(json, 'username').toLowerCase(),
  profileImage: readText(json, 'profileImage'),
  isVerified: false,
});

export const personFields = `${basicPersonFields} isVerified`;

export const parsePerson = (json: JsonObject): Person => ({
  ...parseBasicPerson(json),
  isVerified: readBool(json, 'isVerified'),
});
