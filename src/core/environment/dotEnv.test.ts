/*
 * Checks line by line parsing of environment files, with one row per syntax feature.
 */
import { expect, test } from 'vitest';
import { parseDotEnv } from './dotEnv';

// In the references row, `\\$a` is the text `\$a`, whose escaped dollar stays literal, while the
// undefined `$none` becomes empty.
test.each([
  ['comments and blank lines', '# a=1\n\n  \nb=2 # why', { b: '2' }],
  ['export and spaces', 'export A = x y ', { A: 'x y' }],
  ['quotes', `a="1 # 2"\nb='x'`, { a: '1 # 2', b: 'x' }],
  ['references', 'a=1\nb=$a-${a}\nc=\\$a\nd=$none', { a: '1', b: '1-1', c: '$a', d: '' }],
  ['an equals sign in the value', 'a=b=c\r', { a: 'b=c' }],
  ['an empty value', 'a=\nb=#c', { a: '', b: '' }],
])('%s', (_, text, values) => expect(parseDotEnv(text)).toEqual(values));
