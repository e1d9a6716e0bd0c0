import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { reportsOf } from '../backend/src/features/reports/storedReports.ts';
import { postId } from '../backend/src/sample/posts.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someChats } });

/** Opens the share sheet of the first post. `shares` is the number in the button's label, which increases each time. */
const openShareSheet = (page: Page, shares = 0) => button(page, `share, ${shares}`).first().click();
const search = (page: Page) => page.getByRole('textbox', { name: /^search/ });
const messageField = (page: Page) => page.getByRole('textbox', { name: 'write a message' });

test('a post is shared with a friend only once, despite a failure and a lost response', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls } = backend;
  const chat = controls.chat('ann', 'ben');
  const findSharedPosts = () => chat.messages.filter(({ component }) => component?.type === 'POST');
  const ben = await openBrowserAs('ben', `/chat/${chat.id}`);
  await expect(ben.getByRole('textbox')).toBeVisible();
  await openAppAs(page, backend, 'ann');
  await openShareSheet(page);
  await search(page).fill('be');
  await expect(page.getByText('@cleo')).toHaveCount(0);
  await messageField(page).fill('look at this');

  const refusedRequest = controls.planResponse('sendChatMessage', {
    hold: true,
    refuse: 'FailedPrecondition',
  });
  await button(page, 'send').click();
  await expect(button(page, 'sent')).toBeDisabled();
  await expect(button(page, 'sent')).toBeFocused();
  await refusedRequest.arrived;
  refusedRequest.release();
  await expect(button(page, 'send')).toBeEnabled();
  // The typed message survives a reload.
  await page.reload();
  await openShareSheet(page, 1);
  await expect(messageField(page)).toHaveValue('look at this');
  await search(page).fill('be');
  await expect(page.getByText('@cleo')).toHaveCount(0);
  controls.planResponse('sendChatMessage', { loseResponse: true });
  await button(page, 'send').dblclick();

  const receivedMessage = ben.getByRole('article').filter({ hasText: 'look at this' });
  await expect(receivedMessage).toHaveCount(1);
  await expect(button(page, 'sent')).toBeVisible();
  await receivedMessage.getByText('second bowl. no regrets').click();
  await expect(ben).toHaveURL(/\/p\//);
  await expect(button(page, 'sent')).toBeVisible();
  expect(findSharedPosts().filter(({ content }) => content === 'look at this')).toHaveLength(1);
});

test('contacts are uploaded only when the user asks to see them', async ({ page, backend }) => {
  const { controls } = backend;
  const countRequests = (name: string) => controls.requests.of(name).length;
  await openAppAs(page, backend, 'ann');
  await openShareSheet(page);
  const contactAccessButton = button(page, 'contact access');
  await contactAccessButton.scrollIntoViewIfNeeded();
  expect([countRequests('addUserContacts'), countRequests('getUserContacts')]).toEqual([0, 0]);
  await search(page).fill('grandma');
  await expect(page.getByText('there’s nothing to show')).toBeVisible();
  await contactAccessButton.click();
  const grandma = page.getByText('Grandma');
  await expect(grandma).toBeVisible();
  await expect(button(page, 'send')).toHaveCount(1);
  await button(page, 'send').click();
  await expect(button(page, 'sent')).toBeVisible();
  expect([countRequests('addUserContacts'), countRequests('notifyContact')]).toEqual([1, 1]);
});

test('reporting a post from its share sheet also closes the sheet', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await openShareSheet(page);
  await button(page, 'report').click();
  await button(page, /report reason/).click();
  await button(page, 'Spam').click();
  await button(page, 'send reason').click();
  await button(page, 'okay').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  expect(reportsOf(backend.data)).toMatchObject([{ entityId: postId('photo00001'), reason: 'SPAM' }]);
});
