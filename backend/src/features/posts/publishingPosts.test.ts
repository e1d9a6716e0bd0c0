/*
 * Tests the createPost mutation: the rules of a circle decide whether a post is accepted, and the
 * request id decides whether a new post is made. Every test works on a new back end, so the
 * numbers of posts at the end count only what the test itself has created.
 */
import { expect, test } from 'vitest';
import { sendRequest, outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

const createPost = 'mutation($data: CreatePostInput!) { createPost(data: $data) { id } }';
const textPost = { type: 'TEXT', textContent: { text: 'soup today', color: 'blue' } };

test.each([
  ['allowed for a member', 'ben', {}, 'done'],
  ['refused if this kind of post is off', 'ben', { off: true }, 'PermissionDenied'],
  ['allowed for the director if this kind of post is off', 'ann', { off: true }, 'done'],
  ['refused for a non-member', 'ben', { left: true }, 'PermissionDenied'],
  ['refused with a blacklisted word', 'ben', { blacklisted: 'soup' }, 'InvalidArgument'],
])('posting in a circle: %s', async (_, who, rules, expected) => {
  const { controls, data } = await start();
  const circle = controls.circle('street food');
  // ThoughtPosts is the option that stands for posts of type TEXT, the type sent here.
  if ('off' in rules) circle.disabledOptions.add('ThoughtPosts');
  if ('left' in rules) circle.members.delete(controls.person(who).id);
  // The word 'soup' occurs in the text of textPost.
  if ('blacklisted' in rules) circle.blacklistedWords.add(rules.blacklisted!);
  expect(
    await outcomeOf(controls.runAs(who, createPost, { data: { ...textPost, circleId: circle.id } })),
  ).toBe(expected);
  expect(data.posts.all.length).toBe(expected === 'done' ? 1 : 0);
});

test('retries with the same request id create only one post', async () => {
  const backend = await start();
  const { accessToken } = backend.controls.signIn('ann');
  const publish = async (id: string) => {
    const { data } = await sendRequest(backend, createPost, { data: textPost }, accessToken, id);
    return (data!.createPost as { id: string }).id;
  };
  // Sent without waiting for each other, so the second can arrive before the first has stored its
  // post.
  const [first, retried] = await Promise.all([publish('a'), publish('a')]);
  expect([retried, await publish('a')]).toEqual([first, first]);
  expect(await publish('b')).not.toBe(first);
  expect(backend.data.posts.all.length).toBe(2);
});
