import { backendUrl } from '../environment/backendUrl';
import { asObject, type JsonObject } from '../json';

/**
 * Loads sample pictures or contacts from the local back end, because browsers have neither a gallery nor an address
 * book. Returns an empty list if the back end has no samples.
 */
export async function readSamples(kind: 'gallery' | 'contacts'): Promise<readonly JsonObject[]> {
  const response = await fetch(`${backendUrl()}/${kind}`);
  if (!response.ok || !response.headers.get('content-type')?.includes('json')) return [];
  return ((await response.json()) as unknown[]).map(asObject);
}
