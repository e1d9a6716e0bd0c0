import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { reportsOf } from '../backend/src/features/reports/storedReports.ts';
import { postId } from '../backend/src/sample/posts.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: somePosts } });

async function chooseReason(page: Page, reason: string, field = /report reason/) {
  await button(page, field).click();
  await page.getByRole('dialog').getByText(reason, { exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

test('a post is reported to its circle’s moderators only once, despite a double tap and a retry', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ann', '/p/photo00001');
  await button(page, 'more options').click();
  await button(page, 'report').click();
  await expect(button(page, 'send reason')).toBeDisabled();
  await button(page, /report reason/).click();
  await expect(page.getByRole('dialog').getByRole('button')).toHaveText([
    'Other',
    'Spam',
    'Sexual Content',
    'Graphic Content',
    'User Under 13',
  ]);
  await button(page, 'User Under 13').click();

  controls.planResponse('report', { refuse: 'Internal' });
  await button(page, 'send reason').click();
  await button(page, 'okay').click();
  await expect(button(page, 'report reason, User Under 13')).toBeVisible();

  const sendRequest = controls.planResponse('report', { hold: true, loseResponse: true });
  await button(page, 'send reason').dblclick();
  await sendRequest.arrived;
  // The form is locked while the report is in flight: later input wouldn't be sent.
  await expect(button(page, /report reason/)).toHaveCount(0);
  sendRequest.release();
  // The report may have arrived, so the app doesn't repeat it.
  await button(page, 'okay').click();
  expect(controls.requests.of('report')).toHaveLength(2);
  await button(page, 'send reason').click();
  await expect(page.getByText('📫')).toBeVisible();
  expect(reportsOf(data)).toMatchObject([
    {
      entityId: postId('photo00001'),
      circleId: controls.circle('street food').id,
      reason: 'USER_UNDER_13',
    },
  ]);
  await button(page, 'okay').click();
  await expect(page.getByText('second bowl. no regrets')).toBeInViewport();
});

test('outside of circles the back end provides the report reasons, and some need a description', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/profile001');
  backend.controls.planResponse('reportReasons', { refuse: 'Internal' });
  const openReportForm = async () => {
    await button(page, 'more options').click();
    await button(page, 'report').click();
  };
  await openReportForm();
  await button(page, 'okay').click();
  await chooseReason(page, 'spam');
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await chooseReason(page, 'technical issue');
  await page.getByRole('textbox').fill('it flickers');
  // The unsent report is restored after a reload.
  await page.goto('/p/profile001');
  await openReportForm();
  await expect(page.getByRole('textbox')).toHaveValue('it flickers');
  await button(page, 'send reason').click();
  await expect(page.getByText('📫')).toBeVisible();
  await page.keyboard.press('Escape');
  // The page is still open, with nothing left to send.
  await expect(button(page, 'send reason')).toBeDisabled();
  expect(reportsOf(backend.data)).toMatchObject([
    { entityId: postId('profile001'), circleId: '', reason: 'technical issue', description: 'it flickers' },
  ]);
});

test('messages, comments and members can be reported, but not one’s own content', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls, data } = backend;
  const chat = controls.chat('ann', 'ben');
  const reportedMessageId = await controls.sendMessage('ben', chat.id, 'buy this');
  await controls.sendMessage('ann', chat.id, 'no thanks');
  await openAppAs(page, backend, 'ann', `/chat/${chat.id}`);
  const openMenu = (text: string) =>
    page.getByRole('article').filter({ hasText: text }).click({ button: 'right' });
  await openMenu('no thanks');
  await expect(button(page, 'copy text')).toBeVisible();
  await expect(button(page, 'report')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await openMenu('buy this');
  await button(page, 'report').click();
  await chooseReason(page, 'spam');
  await button(page, 'send reason').click();
  await button(page, 'okay').click();
  await expect(page.getByRole('article').filter({ hasText: 'buy this' })).toBeVisible();

  // A separate browser, because the first one is still removing the closed page from its history.
  const postPage = await openBrowserAs('ann', '/p/text000001');
  const comment = postPage.getByRole('article').filter({ hasText: 'then you pay next time' });
  await button(comment, 'more options').click();
  await button(postPage, 'report').click();
  await chooseReason(postPage, 'Spam');
  await button(postPage, 'send reason').click();
  await button(postPage, 'okay').click();
  // Reporting a member returns to the page from which their profile was opened.
  await button(postPage, /^@?ben/)
    .first()
    .click();
  await expect(postPage.getByRole('tab', { name: 'Favorites' })).toBeVisible();
  await button(postPage, 'more options').first().click();
  await button(postPage, 'report').click();
  await chooseReason(postPage, 'spam');
  await button(postPage, 'send reason').click();
  await button(postPage, 'okay').click();
  await expect(comment).toBeVisible();
  await expect(postPage.getByRole('tab', { name: 'Favorites' })).toHaveCount(0);
  const { id, authorId } = data.comments.values().find(({ text }) => text === 'then you pay next time')!;
  expect(authorId).not.toBe(controls.person('ann').id);
  expect(reportsOf(data).map(({ entityId, reason }) => [entityId, reason])).toEqual([
    [reportedMessageId, 'spam'],
    [id, 'SPAM'],
    [controls.person('ben').id, 'spam'],
  ]);

  const ownPostPage = await openBrowserAs('ann', '/p/ownpost001');
  await button(ownPostPage, 'more options').click();
  await expect(button(ownPostPage, 'delete post')).toBeVisible();
  await expect(button(ownPostPage, 'report')).toHaveCount(0);
});

test('“Other” asks for a description in every language', async ({ page, backend }) => {
  backend.controls.person('ann').languages = ['ja'];
  await openAppAs(page, backend, 'ann', '/p/photo00001');
  await button(page, 'その他のオプション').click();
  await button(page, '報告').click();
  await chooseReason(page, 'その他', /報告の理由/);
  await expect(page.getByRole('textbox')).toBeVisible();
});

test('a post can be reported in the post viewer, and a comment directly in the feed', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await button(page, 'picture').first().click();
  await button(page, 'more options').first().click();
  await button(page, 'report').click();
  await expect(button(page, 'send reason')).toBeVisible();
  await page.goBack();
  await button(page, 'back').click();

  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await swipeForward(page, 3);
  await button(page, /^@ben For everybody/).click({ delay: 700 });
  await button(page, 'report').click();
  await chooseReason(page, 'Spam');
  await button(page, 'send reason').click();
  await button(page, 'okay').click();
  const { id } = backend.data.comments.values().find(({ text }) => text.startsWith('For everybody'))!;
  expect(reportsOf(backend.data)).toMatchObject([{ entityId: id, reason: 'SPAM' }]);
});
