import { readBool, readText, type JsonObject } from '../json';
import type { Id } from '../paging';

/** A user as everybody sees them. */
export interface PublicUser {
  readonly id: Id;
  readonly username: string;
  readonly fullName: string;
  readonly profileImage: string;
  readonly createdAt: string;
  readonly shareLink: string;
  readonly coverImage: string;
  readonly bio: string;
  readonly isVerified: boolean;
}

export const publicUserFields =
  'id username fullName bio isVerified profileImage createdAt shareLink coverImage';

export const parsePublicUser = (json: JsonObject): PublicUser => ({
  id: readText(json, 'id'),
  username: readText(json, 'username').toLowerCase(),
  fullName: readText(json, 'fullName'),
  profileImage: readText(json, 'profileImage'),
  createdAt: readText(json, 'createdAt'),
  shareLink: readText(json, 'shareLink'),
  coverImage: readText(json, 'coverImage'),
  bio: readText(json, 'bio'),
  isVerified: readBool(json, 'isVerified'),
});
