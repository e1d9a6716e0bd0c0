/** A back end's response or a stored record. The functions below read a missing or invalid value as an empty one. */
export type JsonObject = { readonly [key: string]: unknown };

/** `JSON.parse` without the text in its error: errors are logged, and the text may be a user's. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('invalid JSON');
  }
}

export function readObject(json: JsonObject | undefined, key: string): JsonObject {
  return asObject(json?.[key]);
}

export function asObject(value: unknown): JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as JsonObject) : {};
}

/**
 * Returns true if the response has this field. Use it for fields that only some queries request: if any other field is
 * read but missing, `tools/testBackend.ts` fails the request.
 */
export const hasField = (json: JsonObject, key: string): boolean => key in json && Boolean(json[key]);

/** Returns true if the response contains the item. For a missing item, a back end may return one without an id. */
export const hasItem = (json: JsonObject, key: string): boolean =>
  readText(readObject(json, key), 'id') !== '';

export function readText(json: JsonObject | undefined, key: string, fallback = ''): string {
  const value = json?.[key];
  if (typeof value === 'string') return value;
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : fallback;
}

export function readNumber(json: JsonObject | undefined, key: string): number {
  const value = json?.[key];
  if (typeof value === 'boolean') return value ? 1 : 0;
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : 0;
}

export function readInt(json: JsonObject | undefined, key: string): number {
  return Math.trunc(readNumber(json, key));
}

export function readBool(json: JsonObject | undefined, key: string, fallback = false): boolean {
  const value = json?.[key];
  if (typeof value === 'boolean') return value;
  return ['1', '1.0', 'true'].includes(String(value).toLowerCase()) || fallback;
}

export function readList(json: JsonObject | undefined, key: string): readonly unknown[] {
  const value = json?.[key];
  return Array.isArray(value) ? value : [];
}

export const readObjects = (json: JsonObject | undefined, key: string): readonly JsonObject[] =>
  readList(json, key).map(asObject);

export function readTexts(json: JsonObject | undefined, key: string): string[] {
  return readList(json, key).filter((item) => typeof item === 'string');
}

/** Reads an enum value, ignoring case. Returns `fallback` for an unknown one. */
export function readEnum<Member extends string>(
  json: JsonObject | undefined,
  key: string,
  members: readonly Member[],
  fallback: Member,
): Member {
  const text = readText(json, key).trim().toLowerCase();
  return members.find((member) => member.toLowerCase() === text) ?? fallback;
}
