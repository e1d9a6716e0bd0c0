/*
 * Tests who may post in a circle and that a request sent again doesn't create a second post. The
 * circle's rules are changed directly in the data of a fresh back end before the request, and
 * afterwards the number of stored posts is checked along with the response.
 */
import { expect, test } from 'vitest';
import { ask, outcome } from '../../testing/ask.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

const document = 'mutation($data: CreatePostInput!) { createPost(data: $data) { id } }';
const text = { type: 'TEXT', textContent: { text: 'soup today', color: 'blue' } };

test.each([
  ['a member', 'ben', {}, 'done'],
  ['nobody but the director, with the kind switched off', 'ben', { off: true }, 'PermissionDenied'],
  ['the director, with the kind switched off', 'ann', { off: true }, 'done'],
  ['nobody from outside', 'ben', { left: true }, 'PermissionDenied'],
  ['nobody with a blacklisted word', 'ben', { blacklisted: 'soup' }, 'InvalidArgument'],
])('%s may post in a circle', async (_, who, rules, expected) => {
  const { controls, data } = await start();
  const circle = controls.circle('street food');
  if ('off' in rules) circle.switchedOff.add('ThoughtPosts');
  if ('left' in rules) circle.members.delete(controls.person(who).id);
  if ('blacklisted' in rules) circle.blacklistedWords.add(rules.blacklisted!);
  expect(await outcome(controls.ask(who, document, { data: { ...text, circleId: circle.id } }))).toBe(
    expected,
  );
  // A refusal must also leave nothing behind; the back end starts without posts.
  expect(data.posts.all.length).toBe(expected === 'done' ? 1 : 0);
});

test('tries under one id make one post', async () => {
  const backend = await start();
  const { accessToken } = backend.controls.signIn('ann');
  const send = async (id: string) => {
    const { data } = await ask(backend, document, { data: text }, accessToken, id);
    return (data!.createPost as { id: string }).id;
  };
  // The first two are in flight together, the third follows once both are answered, so both kinds
  // of repetition are covered.
  const [first, again] = await Promise.all([send('a'), send('a')]);
  expect([again, await send('a')]).toEqual([first, first]);
  expect(await send('b')).not.toBe(first);
  // Three requests under 'a' and one under 'b'.
  expect(backend.data.posts.all.length).toBe(2);
});
