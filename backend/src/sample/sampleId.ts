import { hash } from 'node:crypto';

/** Returns the UUID of a sample record, the same at each start. */
export function sampleId(kind: string, name: string): string {
  const hex = hash('md5', `${kind} ${name}`);
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `8${hex.slice(17, 20)}`,
    hex.slice(20),
  ].join('-');
}
