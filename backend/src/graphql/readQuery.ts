import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from '../refusal.ts';

export interface Query {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
  /** The same for all retries of a mutation. */
  extensions?: { requestId?: string } | null;
}

/** Parses a request's body: JSON, or for uploads a multipart form that assigns each file to a variable. */
export async function readQuery(headers: IncomingHttpHeaders, body: Buffer<ArrayBuffer>): Promise<Query> {
  try {
    const type = headers['content-type'] ?? '';
    if (!type.startsWith('multipart/form-data')) return checked(JSON.parse(body.toString()));
    const form: unknown = await new Response(body, { headers: { 'content-type': type } }).formData();
    // React Native's types, which apply to the whole project, lack this method.
    const entry = (name: string) => (form as { get(name: string): File | string | null }).get(name);
    const query = checked(JSON.parse(entry('operations') as string));
    const places = JSON.parse(entry('map') as string) as Record<string, string[]>;
    for (const [name, paths] of Object.entries(places))
      for (const path of paths) put(query, path.split('.'), entry(name));
    return query;
  } catch (error) {
    throw new Refusal('InvalidArgument', `unreadable request: ${String(error)}`);
  }
}

function checked(value: unknown): Query {
  if (typeof value !== 'object' || value === null || !('query' in value) || typeof value.query !== 'string')
    throw new Error('a "query" is missing');
  return value as Query;
}

/** Sets an uploaded file as the value of a variable, which the sender must have set to null. */
function put(target: object, [key = '', ...rest]: string[], file: unknown) {
  if (!Object.hasOwn(target, key)) throw new Error(`no variable at "${key}" for an upload`);
  const holder = target as Record<string, unknown>;
  if (!rest.length) holder[key] = file;
  else put(holder[key] as object, rest, file);
}
