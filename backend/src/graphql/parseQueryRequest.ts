import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from '../refusal.ts';

export interface QueryRequest {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
  /** The same for all retries of a mutation. */
  extensions?: { requestId?: string } | null;
}

/** Parses a request's body: JSON, or for uploads a multipart form that assigns each file to a variable. */
export async function parseQueryRequest(
  headers: IncomingHttpHeaders,
  body: Buffer<ArrayBuffer>,
): Promise<QueryRequest> {
  try {
    const type = headers['content-type'] ?? '';
    if (!type.startsWith('multipart/form-data')) return requireQuery(JSON.parse(body.toString()));
    const form: unknown = await new Response(body, { headers: { 'content-type': type } }).formData();
    // React Native's types, which apply to the whole project, lack this method.
    const getEntry = (name: string) => (form as { get(name: string): File | string | null }).get(name);
    const query = requireQuery(JSON.parse(getEntry('operations') as string));
    const variablePaths = JSON.parse(getEntry('map') as string) as Record<string, string[]>;
    for (const [name, paths] of Object.entries(variablePaths))
      for (const path of paths) setFile(query, path.split('.'), getEntry(name));
    return query;
  } catch (error) {
    throw new Refusal('InvalidArgument', `unreadable request: ${String(error)}`);
  }
}

function requireQuery(value: unknown): QueryRequest {
  if (typeof value !== 'object' || value === null || !('query' in value) || typeof value.query !== 'string')
    throw new Error('a "query" is missing');
  return value as QueryRequest;
}

/** Sets an uploaded file as the value of a variable, which the sender must have set to null. */
function setFile(target: object, [key = '', ...rest]: string[], file: unknown) {
  if (!Object.hasOwn(target, key)) throw new Error(`no variable at "${key}" for an upload`);
  const values = target as Record<string, unknown>;
  if (!rest.length) values[key] = file;
  else setFile(values[key] as object, rest, file);
}
