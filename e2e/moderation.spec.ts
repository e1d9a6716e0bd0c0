import { circleToModerate } from '../backend/src/features/circles/sample/circleToModerate.ts';
import { cabinPath, openCircleSettings } from './circles.ts';
import { button, expect, heading, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: circleToModerate } });

test('a moderator sees a reported message in its context and removes it for everyone', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  const { controls } = backend;
  const { id: circleId, chatId } = controls.circle('the lindqvist cabin');
  const anyId = await controls.sendMessage('wes', chatId, 'cold tubs, then?');
  await controls.sendMessage('ben', chatId, 'no tubs at all');
  await controls.runAs('ben', 'mutation ($it: ReportInput!) { report(reportInput: $it) { success } }', {
    it: { anyId, circleId, reportType: 'MESSAGE', reason: 'SPAM', comment: '' },
  });
  const ben = await openBrowserAs('ben', `/chat/${chatId}`);
  await expect(ben.getByText('cold tubs, then?')).toBeVisible();

  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'reports');
  await expect(button(page, '⏳ unresolved')).toBeVisible();
  const messages = page.getByRole('button', { name: 'a message' });
  await expect(messages).toHaveCount(2);
  await messages.last().click();
  await expect(page.getByText('no tubs at all')).toBeVisible();
  await button(page, 'resolve with no action').click();
  controls.planResponse('resolveReport', { refuse: 'Internal' });
  await button(page, 'yes, resolve').click();
  await button(page, 'okay').click();
  controls.planResponse('resolveReport', { loseResponse: true });
  await button(page, 'yes, resolve').click();
  await expect(messages).toHaveCount(1);

  await messages.click();
  await button(page, 'remove message').click();
  await expect(button(page, 'confirm')).toBeDisabled();
  await page.getByRole('textbox').fill('we have a lake');
  await button(page, 'confirm').click();
  await expect(messages).toHaveCount(0);
  await expect(ben.getByText('cold tubs, then?')).toHaveCount(0);
  await expect(ben.getByText('no tubs at all')).toBeVisible();

  await button(page, '⏳ unresolved').click();
  await page.getByRole('radio', { name: '✅ resolved' }).click();
  await messages.first().click();
  await expect(page.getByRole('dialog').getByText('ann')).toBeVisible();
});

test('a report leaves the list even if the moderator goes back while it is being resolved', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', cabinPath);
  await openCircleSettings(page, 'reports');
  const messages = page.getByRole('button', { name: 'a message' });
  await messages.click();
  await button(page, 'remove message').click();
  await page.getByRole('textbox').fill('no ads');
  const resolveRequest = backend.controls.planResponse('resolveReport', { hold: true });
  await button(page, 'confirm').click();
  await resolveRequest.arrived;
  await page.goBack();
  await expect(messages).toBeInViewport();
  resolveRequest.release();
  await expect(messages).toHaveCount(0);
});

test('a reported comment can be read after its deletion, and a removed post disappears from the circle', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  const post = data.posts.getByShortId('hottubs001')!;
  await controls.runAs(
    'wes',
    `mutation { deleteComment(data: { id: "${post.comments[0]!.id}" }) { success } }`,
  );
  await openAppAs(page, backend, 'ann', cabinPath);
  await expect(page.getByText('hot tubs. half price.')).toBeVisible();
  await openCircleSettings(page, 'reports');
  await page.getByRole('button', { name: 'a comment' }).click();
  await expect(page.getByText('still half price')).toBeVisible();
  await button(page, 'back').last().click();

  await page.getByRole('button', { name: 'a post' }).click();
  await button(page, 'report actions').click();
  await button(page, 'remove post').click();
  await page.getByRole('textbox').fill('no ads');
  const readStorage = () => page.evaluate(() => JSON.stringify(localStorage));
  expect(await readStorage()).toContain('no ads');
  await button(page, 'confirm').click();
  await expect(heading(page, 'reported post')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'a post' })).toHaveCount(0);
  await expect.poll(readStorage).not.toContain('no ads');
  await button(page, 'back').last().click();
  await button(page, 'back').last().click();
  await expect(page.getByText('who has the keys?')).toBeVisible();
  await expect(page.getByText('hot tubs. half price.')).toHaveCount(0);
});

test('a comment removed by a moderator also disappears from pages that are already open', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/hottubs001');
  const comment = page.getByText('still half price');
  await expect(comment).toBeVisible();
  await page.getByRole('button', { name: 'the lindqvist cabin' }).click();
  await openCircleSettings(page, 'reports');
  await page.getByRole('button', { name: 'a comment' }).click();
  await button(page, 'report actions').click();
  await button(page, 'remove comment').click();
  await page.getByRole('textbox').fill('no ads');
  await button(page, 'confirm').click();
  await expect(heading(page, 'reported comment')).toHaveCount(0);
  for (let pages = 0; pages < 3; pages++) await button(page, 'back').last().click();
  await expect(page.getByText('Leave a comment')).toBeVisible();
  await expect(comment).toHaveCount(0);
});
