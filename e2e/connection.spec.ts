import type { Backend } from '../backend/src/server.ts';
import { expect, openAppAs, test } from './fixtures.ts';

test('a banner shows a lost and a restored connection, and a pending query is answered afterwards', async ({
  page,
  backend,
  context,
}) => {
  await page.clock.install();
  await openAppAs(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await page.clock.runFor(2000);
  await context.setOffline(true);
  await page.clock.runFor(1000);
  await expect(page.getByText('trying to reconnect')).toBeVisible();
  // Once the banner has slid in, the page starts below it.
  await page.waitForTimeout(600);
  await page.clock.runFor(100);
  const [banner, title] = await Promise.all(
    ['trying to reconnect', 'Ombrel'].map((text) => page.getByText(text, { exact: true }).boundingBox()),
  );
  expect(banner!.y + banner!.height).toBeLessThan(title!.y);
  await page.getByRole('tab', { name: 'Chat' }).click();
  await page.clock.runFor(15_000);
  await expect(page.getByText('no internet connection')).toBeVisible();
  await context.setOffline(false);
  await page.clock.runFor(1000);
  await expect(page.getByText('connected to the internet')).toBeVisible();
  await expect(page.getByText('street food')).toBeVisible();
  await page.clock.runFor(4000);
  await expect(page.getByText('connected to the internet')).toHaveCount(0);
});

for (const [condition, disturbConnection] of [
  ['the live connection is up', () => {}],
  ['the live connection is lost', ({ controls }: Backend) => controls.cutWebsockets({ stayDown: true })],
  [
    'a malformed frame arrives',
    ({ controls }: Backend) => controls.sendRawFrame(new Uint8Array([5, 255, 1])),
  ],
] as const) {
  test(`a new message updates the unread badge if ${condition}`, async ({ page, backend }) => {
    const { controls, data } = backend;
    await openAppAs(page, backend, 'ben');
    await expect.poll(() => controls.countSubscribers(controls.person('ben').id)).toBe(1);
    await expect(page.getByRole('tab', { name: 'Chat', exact: true })).toBeVisible();
    disturbConnection(backend);
    await controls.sendMessage('ann', [...data.chats.keys()][0]!, 'hi');
    controls.restoreWebsockets();
    await expect(page.getByRole('tab', { name: 'Chat, 1 unread' })).toBeVisible();
  });
}

test('a new follower raises the unread count of the inbox', async ({ page, backend }) => {
  const { controls } = backend;
  const { id } = controls.person('ann');
  await openAppAs(page, backend, 'ann');
  await expect(page.getByRole('tab', { name: 'Inbox', exact: true })).toBeVisible();
  await expect.poll(() => controls.countSubscribers(id, 'notify')).toBe(1);
  await controls.runAs(
    'ben',
    'mutation($id: ID!) { changeFollowStatus(userId: $id, shouldFollow: true) { success } }',
    { id },
  );
  await expect(page.getByRole('tab', { name: 'Inbox, 1 unread' })).toBeVisible();
});

test('live events arrive even if their code failed to load at first', async ({ page, backend }) => {
  let requests = 0;
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const isLiveCode = (await response.text()).includes('centrifuge-protobuf');
    if (isLiveCode && ++requests === 1) await route.abort();
    else await route.fulfill({ response });
  });
  await openAppAs(page, backend, 'ben');
  await expect
    .poll(() => backend.controls.countSubscribers(backend.controls.person('ben').id), { timeout: 10_000 })
    .toBe(1);
  expect(requests).toBe(2);
});

test('after a burst of live events, the unread badge shows the last count', async ({ page, backend }) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ben');
  const { id } = controls.person('ben');
  await expect.poll(() => controls.countSubscribers(id)).toBe(1);
  const [chatId] = data.chats.keys();
  const publishUnreadCount = (unreadMessagesCount: number) =>
    controls.publish(id, {
      event: 'chat.updated',
      payload: { chatId, chatType: 'SINGLE', unreadMessagesCount },
    });
  for (let i = 0; i < 400; i++) publishUnreadCount(i % 2);
  await expect(page.getByRole('tab', { name: 'Chat, 1 unread' })).toBeVisible();
  publishUnreadCount(0);
  await expect(page.getByRole('tab', { name: 'Chat', exact: true })).toBeVisible();
});
