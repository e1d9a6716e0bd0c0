/*
 * Starts the town twice, changes the people in one copy, then expects the same posts and the same
 * chat authors in both. The changes come before anything is read, so content written only at first
 * reading would already meet them.
 */
import { expect, test } from 'vitest';
import { addToCircle } from '../data/circles.ts';
import type { Backend } from '../server.ts';
import { backendStarter } from '../testing/backendStarter.ts';
import { addSamplePerson, personId } from './people.ts';
import { town } from './town.ts';

const start = backendStarter();

/** All posts with their author, reactions and comments. */
const describePosts = ({ data }: Backend) =>
  new Map(
    data.posts.all.map(({ shortId, authorId, reactions, comments }) => [
      shortId,
      [authorId, [...reactions.byPerson], comments.map((comment) => [comment.authorId, comment.text])],
    ]),
  );

test('the posts and messages of the town stay the same when people are added or leave', async () => {
  const before = await start({ scenario: town });
  const after = await start({ scenario: town });
  const { controls, data } = after;
  const { id } = addSamplePerson(data, 'newcomer');
  data.follows.set(id, personId('ann'), true);
  // Joins the circle whose chat is compared below, so a choice of authors that depended on the
  // member list could shift.
  addToCircle(data, controls.circle('street food'), id, { role: 'MEMBER', joinedAt: data.now() });
  controls.circle('night sky').members.delete(personId('ben'));
  // The maps are matched by `shortId`: the order of posts is free, that of reactions and comments
  // counts.
  expect(describePosts(after)).toEqual(describePosts(before));
  const authorsOf = (backend: Backend) =>
    backend.controls.chat('street food').messages.map((each) => each.authorId);
  expect(authorsOf(after)).toEqual(authorsOf(before));
});
