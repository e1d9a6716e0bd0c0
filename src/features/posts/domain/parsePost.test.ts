import { expect, test } from 'vitest';
import { parsePost } from './parsePost';

test.each([
  ['IMAGE', { imageContent: { url: 'u', text: 't' } }, { type: 'IMAGE', url: 'u', text: 't' }],
  [
    'VIDEO',
    { videoContent: { url: 'u', thumbnailUrl: 'i', duration: 75 } },
    { type: 'VIDEO', thumbnailUrl: 'i', duration: 75 },
  ],
  ['LINK', { linkContent: { url: 'u' } }, { type: 'LINK', metadata: { host: '', imageUrl: '' } }],
  ['POLL', {}, { type: 'POLL', answers: [], votesTotal: 0, votedAnswer: '' }],
  ['TEXT', {}, { type: 'TEXT', text: '', color: 'none' }],
  [
    'HOLOGRAM',
    { textContent: { text: 'soon', color: 'BLUE' } },
    { type: 'TEXT', text: 'soon', color: 'blue' },
  ],
])('parses the content of a post of type %s', (type, json, content) => {
  expect(parsePost({ id: '1', type, ...json }).post.content).toMatchObject(content);
});

test('missing reaction counts are 0, and unknown reactions are ignored', () => {
  const reactionsOf = (reactions: object) => parsePost({ id: '1', counters: { reactions } }).post.reactions;
  expect(reactionsOf({})).toEqual({ mine: 'none', likes: 0, dislikes: 0 });
  expect(reactionsOf({ ':tada:': 9, ':heart:': 2 })).toEqual({ mine: 'none', likes: 2, dislikes: 0 });
});

test.each([null, {}, { id: '', name: '' }])('a post whose circle is %j belongs to a profile', (circle) => {
  expect(parsePost({ id: '1', circle })).toMatchObject({ circle: undefined, post: { circleId: '' } });
});
