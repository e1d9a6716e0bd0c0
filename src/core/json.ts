/** Reads answers of the back end and stored records: a missing or odd value becomes the empty one of its kind. */
export type JsonObject = { readonly [key: string]: unknown };

/** For texts that may hold what people wrote: what it throws goes to the log, and doesn't quote them as browsers do. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('this is no JSON');
  }
}

export function readObject(json: JsonObject | undefined, key: string): JsonObject {
  return asObject(json?.[key]);
}

export function asObject(value: unknown): JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as JsonObject) : {};
}

/**
 * For what only some documents ask for. Whatever else a parser reads must be asked for: `tools/testBackend.ts` fails
 * requests where it isn't.
 */
export const tells = (json: JsonObject, key: string): boolean => key in json && Boolean(json[key]);

/** Whether there is such an item: a back end may answer one without an id where there is none. */
export const isThere = (json: JsonObject, key: string): boolean =>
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

/** Finds the member that a wire text stands for, in any letter case. */
export function readMember<Member extends string>(
  json: JsonObject | undefined,
  key: string,
  members: readonly Member[],
  fallback: Member,
): Member {
  const text = readText(json, key).trim().toLowerCase();
  return members.find((member) => member.toLowerCase() === text) ?? fallback;
}
