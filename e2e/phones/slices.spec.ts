import { someSlices } from '../../backend/src/features/slices/sample/someSlices.ts';
import { test } from './fixtures.ts';

/** Makes the search button in Discover open the form for a slice, because no page on phones links to slices yet. */
const replaceSearchWithEditor = (code: string) =>
  code.replace(
    /openPage\)\((["'])DiscoverSearch\1\)/,
    'openPage)("SliceEditor",{circleId:"00000000-0000-4000-8000-000000000002"})',
  );

test('a member creates a slice and edits its rules', async ({ start }) => {
  const { phone, step } = await start({
    as: 'ann',
    backendOptions: { scenario: someSlices },
    editBundle: replaceSearchWithEditor,
  });
  await step('the form', async () => {
    await phone.tap('Discover');
    await phone.tap('search');
    await phone.tap('what’s this slice called?');
    await phone.type('night owls');
    await phone.tap('what’s the slice about?');
    await phone.type('awake at three');
  });
  await step('the slice', async () => {
    await phone.tap('create a new slice');
    await phone.waitFor('mods and director');
    await phone.waitFor('owner');
  });
  await step('its rules', async () => {
    await phone.tap('rules');
    await phone.tap('edit rules');
    await phone.tap('edit rules here');
    await phone.type('whisper');
    await phone.tap('save changes');
    await phone.waitFor('whisper');
  });
  await step('menu', async () => {
    await phone.tap('more options');
    await phone.waitFor('leave');
  });
});
