/*
 * Runs follow requests as ann against a fresh backend and checks their outcomes, the follower
 * count and the stored notifications. The steps build on each other: follow twice, unfollow, then
 * try again under a block.
 */
import { expect, test } from 'vitest';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';

const start = backendStarter();

test('following counts once, and is refused if one person has blocked the other', async () => {
  const { controls, data } = await start();
  const [ann, ben] = [controls.person('ann').id, controls.person('ben').id];
  const follow = (id: string, shouldFollow = true) =>
    outcomeOf(
      controls.runAs(
        'ann',
        `mutation { changeFollowStatus(userId: "${id}", shouldFollow: ${shouldFollow}) { success } }`,
      ),
    );
  const getBen = async () =>
    (await controls.runAs<{ user: object }>('ann', `{ user(id: "${ben}") { followers isFollowing } }`)).user;

  // The requests run one after another. The second is a repeat that succeeds, and the third is ann
  // trying to follow herself.
  expect([await follow(ben), await follow(ben), await follow(ann)]).toEqual([
    'done',
    'done',
    'InvalidArgument',
  ]);
  expect(await getBen()).toEqual({ followers: 1, isFollowing: true });
  // The repeated follow sent no second notification.
  expect(data.notifications).toHaveLength(1);
  await follow(ben, false);
  expect(await getBen()).toEqual({ followers: 0, isFollowing: false });
  // Here ben is the one who blocks, yet it is ann's request that must fail: the block works in
  // both directions.
  data.blocks.set(ben, ann, true);
  expect(await follow(ben)).toBe('FailedPrecondition');
});
