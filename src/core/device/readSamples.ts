import { backendUrl } from '../environment/backendUrl';
import { asObject, type JsonObject } from '../json';

/** Reads the local back end's samples of what browsers lack. Other back ends have none, which gives an empty list. */
export async function readSamples(kind: 'gallery' | 'contacts'): Promise<readonly JsonObject[]> {
  const answer = await fetch(`${backendUrl()}/${kind}`);
  if (!answer.ok || !answer.headers.get('content-type')?.includes('json')) return [];
  return ((await answer.json()) as unknown[]).map(asObject);
}
