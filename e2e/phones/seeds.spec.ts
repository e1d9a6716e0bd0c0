import { someElection } from '../../backend/src/features/elections/sample/someElection.ts';
import { circleId } from '../../backend/src/sample/circles.ts';
import { personId } from '../../backend/src/sample/people.ts';
import type { Scenario } from '../../backend/src/sample/Scenario.ts';
import { twoMembers } from '../../backend/src/sample/twoMembers.ts';
import { test } from './fixtures.ts';

/** Gives Ann seeds in a single circle. Ben is the only possible recipient. */
const someSeeds: Scenario = (site) => {
  twoMembers(site);
  site.data.circles.get(circleId('street food'))?.seeds.set(personId('ann'), 1500);
};

test('a member sends seeds to another', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    link: 'https://ombrel.example/user_seeds',
    backendOptions: { scenario: someSeeds },
  });
  await step('what seeds are', async () => {
    await phone.tap('what are seeds');
    await phone.waitFor('okay');
  });
  await step('the circle', async () => {
    await phone.tap('okay');
    await phone.tap('send seeds');
    await phone.waitFor('step 1');
  });
  await step('recipients', async () => {
    await phone.tap('choose');
    await phone.tap('send seeds to');
    await phone.tap('search user');
    await phone.type('osei');
    await phone.waitFor('ben');
  });
  await step('chosen recipient', async () => {
    await phone.tap('choose');
  });
  await step('amount', async () => {
    await phone.tap('how many seeds?');
    await phone.type('500');
  });
  await step('confirmation dialog', async () => {
    await phone.tap('send');
    await phone.waitFor('yes, send');
  });
  await step('remaining seeds', async () => {
    await phone.tap('yes, send');
    await phone.waitFor('1K');
  });
});

test('a member votes for a director', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    link: `https://ombrel.example/election/${circleId('night sky')}`,
    backendOptions: { scenario: someElection },
  });
  await step('the standings', async () => {
    await phone.waitFor('elected director');
  });
  await step('a candidate', async () => {
    await phone.tap('vote for director');
    await phone.tap('kofi');
  });
  await step('my vote', async () => {
    await phone.tap('vote');
    await phone.waitFor('2500 votes');
    phone.back();
    await phone.waitFor('my vote');
  });
  await step('how it works', async () => {
    await phone.tap('how it works');
    await phone.waitFor('use seeds to help run your community');
  });
});
