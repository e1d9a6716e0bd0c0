import { readInt, readObject, readObjects, readText, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';

/** A web app that can be added to circles, including the signed-in user's vote. The back end calls it an app. */
export interface Pod {
  readonly id: Id;
  /** The start page of the web app. */
  readonly url: string;
  readonly name: string;
  readonly imageUrl: string;
  readonly description: string;
  readonly tags: readonly PodTag[];
  readonly ownerName: string;
  readonly circlesCount: number;
  readonly upvotes: number;
  readonly isSaved: boolean;
  readonly isUpvoted: boolean;
}

export interface PodTag {
  readonly id: Id;
  readonly name: string;
}

/** What the user chooses a circle for: to launch the pod there, or to add it. */
export type PreviewPodTab = 'launch' | 'addToCircles';

export const podSelectionFields = `id url name imageUrl description tags { id name } owner { name }
  counters { circles upvotes } userContext { savedAt upvotedAt }`;

export const parsePodTag = (json: JsonObject): PodTag => ({
  id: readText(json, 'id'),
  name: readText(json, 'name'),
});

export function parsePod(json: JsonObject): Pod {
  const counters = readObject(json, 'counters');
  const userContext = readObject(json, 'userContext');
  return {
    id: readText(json, 'id'),
    url: readText(json, 'url'),
    name: readText(json, 'name'),
    imageUrl: readText(json, 'imageUrl'),
    description: readText(json, 'description'),
    tags: readObjects(json, 'tags').map(parsePodTag),
    ownerName: readText(readObject(json, 'owner'), 'name'),
    circlesCount: readInt(counters, 'circles'),
    upvotes: readInt(counters, 'upvotes'),
    isSaved: readText(userContext, 'savedAt') !== '',
    isUpvoted: readText(userContext, 'upvotedAt') !== '',
  };
}
