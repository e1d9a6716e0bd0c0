import { getPods } from '../../backend/src/features/pods/pods.ts';
import { somePods } from '../../backend/src/features/pods/sample/somePods.ts';
import { test } from './fixtures.ts';

test('a member votes for a pod and launches it', async ({ start }) => {
  const { step } = await start({
    as: 'ann',
    feature: 'areTrendingPodsEnabled',
    backendOptions: { scenario: somePods },
    // The host name of the back end on this phone.
    prepare: ({ data }) => {
      for (const pod of getPods(data)) pod.url = 'http://backend.phone:4000/pods/start';
    },
  });
  await step('discover', async (phone) => {
    await phone.tap('Discover');
    await phone.waitFor('soup roulette');
  });
  await step('all pods', async (phone) => {
    await phone.settle();
    const [viewAllPods] = phone
      .allViews()
      .filter((view) => phone.textOf(view) === 'view all' && phone.isVisible(view));
    const { x, y } = phone.boxOf(viewAllPods!);
    await phone.touch.tap(x + 10, y + 10);
    await phone.waitFor('soup roulette');
  });
  await step('categories', async (phone) => {
    await phone.tap('view all');
    await phone.tap('art');
    await phone.waitFor('pixel mural');
  });
  await step('details', async (phone) => {
    phone.back();
    await phone.tap('soup roulette');
    await phone.tap('vote (999)');
    await phone.waitFor('unvote');
  });
  await step('launched', async (phone) => {
    await phone.tap('launch');
    await phone.tap('street food');
    await phone.settle();
  });
  await step('closed', async (phone) => {
    phone.back();
    await phone.waitFor('launch soup roulette');
  });
});
