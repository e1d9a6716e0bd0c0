import { existsSync, globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('all files and identifiers named in docs/architecture.md exist', () => {
  const page = readFileSync('docs/architecture.md', 'utf8');
  const mentionedNames = [...page.matchAll(/`([\w./]+)`/g)].map(([, name]) => name!);
  const files = globSync('{src,packages/*/src,backend/src}/**/*.{ts,tsx}');
  const code = files.map((file) => readFileSync(file, 'utf8')).join('\n');
  const isThere = (name: string) =>
    existsSync(name) || files.some((file) => file.includes(name)) || new RegExp(`\\b${name}\\b`).test(code);
  expect(mentionedNames.filter((name) => !isThere(name))).toEqual([]);
});
