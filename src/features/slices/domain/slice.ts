import { readBool, readInt, readMember, readObject, readText, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';

export const sliceRoles = ['NONE', 'OWNER', 'PENDING', 'DIRECTOR', 'MODERATOR', 'MEMBER'] as const;
export type SliceRole = (typeof sliceRoles)[number];

/** A smaller group inside a circle, as the signed-in user stands to it. */
export interface Slice {
  readonly id: Id;
  readonly circleId: Id;
  readonly name: string;
  readonly description: string;
  /** The address of its picture; "" without one. */
  readonly image: string;
  readonly rules: string;
  /** People ask to be let in. */
  readonly isPrivate: boolean;
  readonly isDiscoverable: boolean;
  readonly shareLink: string;
  /** 0 for those who may let nobody in. */
  readonly pendingJoinRequestsCount: number;
  readonly iJoined: boolean;
  readonly iRequestedToJoin: boolean;
  readonly role: SliceRole;
  readonly chatId: Id;
}

export const sliceFields = `id circleId name description image rules private discoverable shareLink
  pendingJoinRequestsCount iJoined iRequestedToJoin role chat { id }`;

export function parseSlice(json: JsonObject): Slice {
  const id = readText(json, 'id');
  if (!id) throw new Error('a slice without an id');
  return {
    id,
    circleId: readText(json, 'circleId'),
    name: readText(json, 'name'),
    description: readText(json, 'description'),
    image: readText(json, 'image'),
    rules: readText(json, 'rules'),
    isPrivate: readBool(json, 'private'),
    isDiscoverable: readBool(json, 'discoverable'),
    shareLink: readText(json, 'shareLink'),
    pendingJoinRequestsCount: readInt(json, 'pendingJoinRequestsCount'),
    iJoined: readBool(json, 'iJoined'),
    iRequestedToJoin: readBool(json, 'iRequestedToJoin'),
    role: readMember(json, 'role', sliceRoles, 'NONE'),
    chatId: readText(readObject(json, 'chat'), 'id'),
  };
}
