import { expect, test } from 'vitest';
import appConfiguration from '../../../app.json';
import { parseShareLink } from './parseShareLink';

test.each([
  ['https://ombrel.example/c/gardeners', { type: 'circle', id: '', name: 'gardeners' }],
  ['https://ombrel.example/circle/7', { type: 'circle', id: '7', name: '' }],
  ['www.ombrel.example/u/ann', { type: 'profile', id: '', name: 'ann' }],
  ['ombrel.example/post/42', { type: 'post', id: '42' }],
  ['ombrel://p/42', { type: 'post', id: '42' }],
  ['https://ombrel.example/election/9?from=mail', { type: 'election', id: '9' }],
  ['https://ombrel.example/chat/5', { type: 'chat', id: '5' }],
  ['https://ombrel.example/u/%E0%A4%A', { type: 'profile', id: '', name: '%E0%A4%A' }],
  ['https://ombrel.example/flags', { type: 'flags' }],
  ['https://ombrel.example/user_seeds', { type: 'user_seeds' }],
  ['https://ombrel.example/delete_account', { type: 'delete_account' }],
  ['https://ombrel.example/legal/terms', { type: '' }],
  ['https://ombrel.example/', { type: '' }],
  ['https://ombrel.example/a/b/c', { type: '' }],
  ['https://ombrel.example.evil.test/post/42', undefined],
  ['https://evil.test/ombrel.example/post', undefined],
  ['javascript://ombrel.example/post/42', undefined],
  ['http://[', undefined],
])('parses %s', (text, link) => expect(parseShareLink(text)).toEqual(link));

test('the app has a page for every link that Android hands over to it', () => {
  const links = appConfiguration.expo.android.intentFilters.flatMap(({ data }) => data);
  for (const { host, pathPrefix } of links)
    if (pathPrefix) expect(parseShareLink(`https://${host}${pathPrefix}7`)?.type).toBeTruthy();
});
