import { readBool, readObject, readText, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';

export const sliceRoles = ['NONE', 'OWNER', 'PENDING', 'DIRECTOR', 'MODERATOR', 'MEMBER'] as const;
export type SliceRole = (typeof sliceRoles)[number];

/** A smaller group inside a circle, including the signed-in user's membership. */
export interface Slice {
  readonly id: Id;
  readonly circleId: Id;
  readonly ownerId: Id;
  readonly name: string;
  readonly description: string;
  /** The address of its picture; "" without one. */
  readonly image: string;
  readonly rules: string;
  /** Users have to ask to join. */
  readonly isPrivate: boolean;
  readonly isDiscoverable: boolean;
  readonly iJoined: boolean;
  readonly iRequestedToJoin: boolean;
  readonly chatId: Id;
}

export const sliceFields = `id circleId ownerId name description image rules private discoverable
  iJoined iRequestedToJoin chat { id }`;

export function parseSlice(json: JsonObject): Slice {
  const id = readText(json, 'id');
  if (!id) throw new Error('a slice without an id');
  return {
    id,
    circleId: readText(json, 'circleId'),
    ownerId: readText(json, 'ownerId'),
    name: readText(json, 'name'),
    description: readText(json, 'description'),
    image: readText(json, 'image'),
    rules: readText(json, 'rules'),
    isPrivate: readBool(json, 'private'),
    isDiscoverable: readBool(json, 'discoverable'),
    iJoined: readBool(json, 'iJoined'),
    iRequestedToJoin: readBool(json, 'iRequestedToJoin'),
    chatId: readText(readObject(json, 'chat'), 'id'),
  };
}
