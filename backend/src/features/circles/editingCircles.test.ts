/*
 * Runs the mutations that create and edit circles, and the webhook ones, against a started
 * backend, and checks both their outcome and the stored circle. Each test starts its own backend,
 * signs requests as a named person and compares either 'done' or an error code. Ann acts as the
 * director, while ben first lacks rights and gains them where a test grants them. Within a test
 * the steps build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { sendRequest, errorCodeOf, outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { someCircles } from './sample/someCircles.ts';

const start = backendStarter();

const updateCircle = `mutation ($circleId: ID!, $payload: CirclesInput!) {
  updateCircle(updateCircleInput: { circleId: $circleId, payload: $payload }) { id }
}`;
const createCircle =
  'mutation ($payload: CirclesInput!) { createCircle(createCircleInput: { payload: $payload }) { id } }';

test('updateCircle changes only the given values, and requires a separate right for each part', async () => {
  const { controls } = await start({ scenario: someCircles });
  // The mutations change this stored object in place, so later assertions can read it without
  // fetching it again.
  const circle = controls.circle('the lindqvist cabin');
  const change = (by: string, payload: object) =>
    outcomeOf(controls.runAs(by, updateCircle, { circleId: circle.id, payload }));
  // The empty text must be stored: only null and undefined count as missing, while '' clears the
  // rules.
  expect(await change('ann', { rulesText: '', image: '🛶' })).toBe('done');
  expect(circle).toMatchObject({ rulesText: '', image: '🛶', kind: 'DEMOCRATIC', visibility: 'PRIVATE' });
  // Differs from the existing 'street food' only in case, which is enough for a clash.
  expect(await change('ann', { name: 'STREET food' })).toBe('AlreadyExists');
  // One character more than the limit of 50.
  expect(await change('ann', { name: 'x'.repeat(51) })).toBe('InvalidArgument');
  // Changing only the case of its own name works, because the name check leaves out the circle
  // being edited.
  expect(await change('ann', { name: 'The Lindqvist Cabin' })).toBe('done');
  expect(circle.name).toBe('The Lindqvist Cabin');

  const option = (name: string) => ({ options: [{ name, value: false }] });
  // Ben has no management right yet, so even the rules, which need just one of them, are closed to
  // him.
  expect(await change('ben', { rulesText: 'mine' })).toBe('PermissionDenied');
  const roleId = 'helper';
  const rights = {
    canManageComments: true,
    canManageCircle: false,
    canManageMessages: false,
    canManagePosts: false,
  };
  // The rights come after the copied role in the spread, so they override whatever it granted.
  // Only `canManageComments` remains true among the four.
  circle.customRoles.push({
    ...circle.customRoles[0]!,
    ...rights,
    roleId,
    circleId: circle.id,
    name: roleId,
  });
  circle.members.get(controls.person('ben').id)!.roleIds.push(roleId);
  // These cases run in order on the same circle. The second turns Comments off, so the third sends
  // only values that already hold and passes, although Chatting needs a right that ben lacks.
  // Turning Chatting off is a real change and is refused. In the last case the name needs
  // `canManageCircle`, which blocks the rules sent with it.
  for (const [payload, expected] of [
    [{ rulesText: 'ours' }, 'done'],
    [option('Comments'), 'done'],
    [{ options: [{ name: 'Chatting', value: true }, ...option('Comments').options] }, 'done'],
    [option('Chatting'), 'PermissionDenied'],
    [option('PollPosts'), 'PermissionDenied'],
    [{ description: 'mine' }, 'PermissionDenied'],
    [{ rulesText: 'x', name: 'mine' }, 'PermissionDenied'],
  ] as const)
    expect([payload, await change('ben', payload)]).toEqual([payload, expected]);
  // The rules are still 'ours' and not 'x', which shows that a refused request changes nothing,
  // not even the part that would be allowed alone.
  expect([circle.rulesText, [...circle.disabledOptions]]).toEqual(['ours', ['Comments']]);
});

test('an uploaded picture replaces the emoji', async () => {
  const backend = await start({ scenario: someCircles });
  const { controls } = backend;
  const circle = controls.circle('street food');
  const upload = (by: string) => {
    // Follows the GraphQL multipart convention: the variable is null in `operations`, and `map`
    // says that the form part '0' belongs in its place.
    const form = new FormData();
    const variables = { circleId: circle.id, payload: { imageFile: null } };
    form.append('operations', JSON.stringify({ query: updateCircle, variables }));
    form.append('map', JSON.stringify({ 0: ['variables.payload.imageFile'] }));
    form.append('0', new File([new Uint8Array([137, 80, 78, 71])], 'me.png', { type: 'image/png' }));
    return sendRequest(backend, form, {}, controls.signIn(by).accessToken);
  };
  expect(errorCodeOf(await upload('ben'))).toBe('PermissionDenied');
  expect((await upload('ann')).errors).toBeUndefined();
  // The emoji is emptied in the same step in which the path of the stored file is set.
  expect([circle.image, circle.imageFile]).toEqual(['', expect.stringMatching(/^\/media\/files\/.+\.png$/)]);
});

test('the creator of a circle becomes its director', async () => {
  const { controls } = await start();
  const create = (payload: object) => outcomeOf(controls.runAs('ben', createCircle, { payload }));
  const groupId = controls.circle('street food').group;
  const tea = { name: 'tea', description: 'hot', groupId, options: [{ name: 'PollPosts', value: false }] };
  // JSON leaves out undefined values, so this request arrives without a group.
  expect(await create({ ...tea, groupId: undefined })).toBe('InvalidArgument');
  expect(await create({ ...tea, name: 'Street Food' })).toBe('AlreadyExists');
  expect(await create({ ...tea, name: 'tea \ud83c' })).toBe('InvalidArgument');
  // Succeeds with the plain name only because the refused attempts created no circle called 'tea'.
  expect(await create(tea)).toBe('done');
  const { members, seeds, disabledOptions } = controls.circle('tea');
  const ben = controls.person('ben').id;
  expect([members.get(ben)?.role, seeds.get(ben), [...disabledOptions]]).toEqual([
    'DIRECTOR',
    1000,
    ['PollPosts'],
  ]);
});

test('only a director can set a Discord webhook, whose address is never returned', async () => {
  const { controls } = await start();
  const { id } = controls.circle('street food');
  const setWebhook = (by: string, webhookUrl: string) =>
    outcomeOf(
      controls.runAs(
        by,
        `mutation ($in: ConfigureDiscordWebhookInput!) {
          configureDiscordWebhook(configureDiscordWebhookInput: $in) { success }
        }`,
        { in: { circleId: id, webhookUrl } },
      ),
    );
  const readConfig = () =>
    controls.runAs('ann', `{ getDiscordConfig(circleId: "${id}") { webhookConfigured } }`);
  const webhookUrl = 'https://discord.com/api/webhooks/12/a-b_c';
  // The address is valid here, so the refusal can only come from ben's role.
  expect(await setWebhook('ben', webhookUrl)).toBe('PermissionDenied');
  // One case for each kind of failure: no URL at all, http instead of https, and a host that
  // merely begins with 'discord.com'.
  for (const invalidUrl of [
    'x',
    'http://discord.com/api/webhooks/1/a',
    'https://discord.com.example.org/api/webhooks/1/a',
  ])
    expect(await setWebhook('ann', invalidUrl)).toBe('InvalidArgument');
  expect(await setWebhook('ann', webhookUrl)).toBe('done');
  expect(await readConfig()).toEqual({ getDiscordConfig: { webhookConfigured: true } });
  await controls.runAs(
    'ann',
    `mutation { revokeDiscordWebhook(revokeDiscordWebhookInput: { circleId: "${id}" }) { success } }`,
  );
  expect(await readConfig()).toEqual({ getDiscordConfig: { webhookConfigured: false } });
});
