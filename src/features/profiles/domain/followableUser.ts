import { readBool, readInt, type JsonObject } from '../../../core/json';
import { parsePublicUser, publicUserFields, type PublicUser } from '../../../core/session/publicUser';

/** A user and their relationship to the signed-in user. For `isFollowing` alone, use `useIsFollowing`. */
export interface FollowableUser {
  readonly user: PublicUser;
  readonly isBlocked: boolean;
  /** True while a request to block or unblock the user is in flight. */
  readonly isBlockPending?: boolean;
  readonly isFollowing: boolean;
  readonly followsMe: boolean;
  readonly followers: number;
}

export const relationFields = 'followers isFollowing followsMe isBlocked';

export const followableUserFields = `${publicUserFields} ${relationFields}`;

export const parseFollowableUser = (json: JsonObject): FollowableUser => ({
  user: parsePublicUser(json),
  isBlocked: readBool(json, 'isBlocked'),
  isFollowing: readBool(json, 'isFollowing'),
  followsMe: readBool(json, 'followsMe'),
  followers: readInt(json, 'followers'),
});

/** Determines the main button below a user's name. Only users who follow each other can send glitter bombs. */
export type FollowStatus = 'follow' | 'glitterbomb' | 'following' | 'blocked';

export function followStatusOf({ isBlocked, isFollowing, followsMe }: FollowableUser): FollowStatus {
  if (isBlocked) return 'blocked';
  if (!isFollowing) return 'follow';
  return followsMe ? 'glitterbomb' : 'following';
}
