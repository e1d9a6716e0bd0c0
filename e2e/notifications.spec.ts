import type { Page } from '@playwright/test';
import { addNotification } from '../backend/src/data/notifications.ts';
import { theosNotifications } from '../backend/src/features/notifications/sample/theosNotifications.ts';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { postId } from '../backend/src/sample/posts.ts';
import { showChats } from './chats.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { swipeForward } from './swipeForward.ts';
import { answerPermissionsPage, openLandingPage, signIn, signOut } from './signingIn.ts';

const inboxTab = (page: Page, unread?: number) =>
  page.getByRole('tab', { name: unread ? `Inbox, ${unread} unread` : 'Inbox', exact: true });
/** Uses the keyboard, because the notification's banner covers the bell for a while. */
const openBell = (page: Page) => button(page, 'notifications, 1 unread').press('Enter');
const banner = (page: Page, text: string | RegExp) => page.getByRole('status').getByText(text);

test.describe('the notification list', () => {
  test.use({ backendOptions: { scenario: theosNotifications } });

  test('is marked as read when it opens, even if an older unread count arrives late', async ({
    page,
    backend,
  }) => {
    const { controls } = backend;
    await openAppAs(page, backend, 'theo');
    await expect(inboxTab(page, 5)).toBeVisible();
    // The tap requests the unread count before the list is marked as read.
    const lateRequest = controls.planResponse('notificationGetUnreadCount', { hold: true });
    await inboxTab(page, 5).click();
    await lateRequest.arrived;
    await expect(inboxTab(page)).toBeVisible();
    lateRequest.release();
    await expect(page.getByText('she floats')).toHaveCount(0);
    await expect(page.getByText('ben invited you to join tin boat club')).toBeVisible();
    await page.waitForTimeout(300);
    await expect(inboxTab(page)).toBeVisible();

    await page.reload();
    await button(page, /^@/).first().click();
    await expect(button(page, 'notifications')).toBeVisible();
    await controls.runAs(
      'ann',
      `mutation { userGlitterBomb(targetUserID: "${controls.person('theo').id}") { success } }`,
    );
    await expect(button(page, 'notifications, 1 unread')).toBeVisible();
    await openBell(page);
    await expect(page.getByText('glitterbombed you').first()).toBeVisible();
    await button(page, 'back').last().click();
    await expect(button(page, 'notifications')).toBeVisible();
  });

  test('in the inbox still shows notifications that were already read in the list behind the bell', async ({
    page,
    backend,
  }) => {
    const { controls } = backend;
    await openAppAs(page, backend, 'theo');
    await inboxTab(page, 5).click();
    const glitterBombs = page.getByText('glitterbombed you', { exact: true }).filter({ visible: true });
    await expect(glitterBombs).toHaveCount(1);
    await page.getByRole('tab', { name: 'Home' }).click();
    const { id } = controls.person('theo');
    await expect.poll(() => controls.countSubscribers(id, 'notify')).toBe(1);
    await controls.runAs('ann', `mutation { userGlitterBomb(targetUserID: "${id}") { success } }`);
    await button(page, /^@/).first().click();
    await openBell(page);
    await expect(glitterBombs).toHaveCount(2);
    for (let i = 0; i < 2; i++) await button(page, 'back').last().click();
    await inboxTab(page).click();
    await expect(glitterBombs).toHaveCount(2);
  });

  test('scrolls to the oldest notification', async ({ page, backend }) => {
    await openAppAs(page, backend, 'theo');
    await inboxTab(page, 5).click();
    await expect(page.getByText('Circle invitation').first()).toBeVisible();
    const seenTexts = new Set<string>();
    await page.mouse.move(200, 400);
    await expect(async () => {
      for (const line of (await page.locator('body').innerText()).split('\n')) seenTexts.add(line);
      await page.mouse.wheel(0, 200);
      // The last one is the oldest.
      expect([...seenTexts]).toEqual(
        expect.arrayContaining([
          'glitterbombed you',
          'reacted to your post',
          'someone saved your post',
          'someone shared your post',
          'ben posted in tin boat club',
          '25 seeds received',
          'ann has joined tin boat club circle',
          'ben is close to taking the lead in tin boat club circle election.',
          'ben has taken the lead in tin boat club circle elections',
          'tin boat club - report received',
          'your post got removed from tin boat club',
          'you have been unbanned from tin boat club',
          'you have been banned from tin boat club',
          'your post got removed',
          'your account has been unbanned',
          'your account has been banned',
          'tin boat club has a new look',
          'ben has a new profile picture',
          'ben is new here',
        ]),
      );
    }).toPass({ intervals: [50] });
  });

  test('accepts all invitations to a circle when one is accepted, and none if that fails', async ({
    page,
    backend,
  }) => {
    backend.controls.planResponse('joinCircles', { refuse: 'Internal' });
    await openAppAs(page, backend, 'theo');
    await inboxTab(page, 5).click();
    await button(page, 'join').first().click();
    await expect(page.getByRole('status')).toBeVisible();
    await expect(button(page, 'join')).toHaveCount(2);
    await button(page, 'join').last().click();
    await expect(page.getByText('joined', { exact: true })).toHaveCount(2);
    await expect(button(page, 'join')).toHaveCount(0);
    await expect.poll(() => backend.controls.circle('tin boat club').members.size).toBe(3);
  });
});

test.describe('live notifications', () => {
  test.use({ backendOptions: { scenario: somePosts } });

  test('a banner announces a new comment and opens it', async ({ page, backend }) => {
    const { controls } = backend;
    const ann = controls.person('ann').id;
    await openAppAs(page, backend, 'ann');
    await expect.poll(() => controls.countSubscribers(ann, 'notify')).toBe(1);
    await controls.runAs(
      'ben',
      `mutation { createComment(data: { postId: "${postId('ownpost001')}", parentId: "", text: "soup!" }) { id } }`,
    );
    await expect(inboxTab(page, 1)).toBeVisible();
    await banner(page, 'ben commented on your post').click();
    await expect(page.getByText('soup!')).toBeVisible();
    await expect(banner(page, 'ben commented on your post')).toHaveCount(0);
  });

  test('a glitter bomb covers the feed without blocking its scrolling', async ({ page, backend }) => {
    const { controls } = backend;
    const { id } = controls.person('ann');
    await openAppAs(page, backend, 'ann');
    await expect.poll(() => controls.countSubscribers(id, 'notify')).toBe(1);
    await controls.runAs('ben', `mutation { userGlitterBomb(targetUserID: "${id}") { success } }`);
    await expect(banner(page, /glitter/)).toBeVisible();
    const glitter = page.locator('[aria-hidden=true] svg[preserveAspectRatio$=slice]');
    await expect(glitter).toBeVisible();
    await swipeForward(page);
    await expect(page.getByText('second bowl. no regrets').first()).not.toBeInViewport();
    await expect(glitter).toHaveCount(0);
  });

  test('the inbox, reopened from a chat, shows notifications that arrived since', async ({
    page,
    backend,
  }) => {
    const { controls } = backend;
    const { id } = controls.person('ann');
    await openAppAs(page, backend, 'ann');
    await inboxTab(page).click();
    await expect(page.getByRole('heading', { name: 'notifications' })).toBeVisible();
    await showChats(page);
    await button(page, /^@ben/).click();
    await expect.poll(() => controls.countSubscribers(id, 'notify')).toBe(1);
    await controls.runAs('ben', `mutation { userGlitterBomb(targetUserID: "${id}") { success } }`);
    await inboxTab(page, 1).click();
    await expect(page.getByText('glitterbombed you', { exact: true })).toBeVisible();
  });

  test('if the only notification has an unknown type, the inbox shows the notice of an empty list', async ({
    page,
    backend,
  }) => {
    const { controls, data } = backend;
    const { id } = controls.person('ann');
    await controls.runAs('ben', `mutation { userGlitterBomb(targetUserID: "${id}") { success } }`);
    Object.assign(data.notifications.at(-1)!, { action: 'poll_voted' });
    await openAppAs(page, backend, 'ann');
    await inboxTab(page, 1).click();
    await expect(inboxTab(page)).toBeVisible();
    await expect(page.getByText('nothing to show')).toBeVisible();
  });

  test('the inbox shows a notification after whole pages of types that it leaves out', async ({
    page,
    backend,
  }) => {
    const { controls, data } = backend;
    const parties = { receiverId: controls.person('ann').id, fromId: controls.person('ben').id };
    addNotification(data, { ...parties, action: 'glitterbomb' });
    for (let i = 0; i < 25; i++) addNotification(data, { ...parties, action: 'message' });
    await openAppAs(page, backend, 'ann');
    await inboxTab(page, 26).click();
    await expect(page.getByText('glitterbombed you', { exact: true })).toBeVisible();
  });

  test('a message in the open chat shows no banner', async ({ page, backend }) => {
    const { controls } = backend;
    const chat = controls.chat('ann', 'ben');
    await openAppAs(page, backend, 'ann', `/chat/${chat.id}`);
    await expect.poll(() => controls.countSubscribers(controls.person('ann').id, 'notify')).toBe(1);
    await expect(page.getByRole('textbox')).toBeVisible();
    await controls.sendMessage('ben', chat.id, 'are you there');
    await expect(page.getByText('are you there', { exact: true })).toBeVisible();
    await page.waitForTimeout(300);
    await expect(page.getByRole('status')).toHaveCount(0);
    await button(page, 'back').last().click();
    await controls.sendMessage('ben', chat.id, 'and now');
    await expect(banner(page, 'ben: and now')).toBeVisible();
  });

  const encodedPush = encodeURIComponent(
    JSON.stringify({ action: 'post_comment', sourceId: postId('ownpost001') }),
  );

  test('a push notification opens its post above the main page, but not again after a reload', async ({
    page,
    backend,
  }) => {
    await openAppAs(page, backend, 'ann', `/?push=${encodedPush}`);
    await expect(page).toHaveURL(/\/post\/|\/p\//);
    await button(page, 'back').last().click();
    await expect(inboxTab(page)).toBeVisible();
    await page.reload();
    await expect(inboxTab(page)).toBeVisible();
    await page.waitForTimeout(500);
    await expect(page).not.toHaveURL(/\/p/);
  });

  test('a push notification opened while signed out opens its post once, after the next sign-in', async ({
    page,
    backend,
  }) => {
    await openLandingPage(page, `/?push=${encodedPush}`);
    await signIn(page, backend, 'ann');
    await answerPermissionsPage(page);
    await expect(page).toHaveURL(/\/post\/|\/p\//);
    await button(page, 'back').last().click();
    await signOut(page);
    await signIn(page, backend, 'ann');
    await expect(inboxTab(page)).toBeVisible();
    await page.waitForTimeout(1000);
    await expect(page).not.toHaveURL(/\/p/);
  });
});
