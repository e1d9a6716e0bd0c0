import { readText, type JsonObject } from '../json';
import { parsePerson, personFields, type Person } from './person';

/** The public profile of a user. */
export interface PublicUser extends Person {
  readonly fullName: string;
  readonly createdAt: string;
  readonly shareLink: string;
  readonly coverImage: string;
  readonly bio: string;
}

export const publicUserFields = `${personFields} fullName bio createdAt shareLink coverImage`;

export const parsePublicUser = (json: JsonObject): PublicUser => ({
  ...parsePerson(json),
  fullName: readText(json, 'fullName'),
  createdAt: readText(json, 'createdAt'),
  shareLink: readText(json, 'shareLink'),
  coverImage: readText(json, 'coverImage'),
  bio: readText(json, 'bio'),
});
