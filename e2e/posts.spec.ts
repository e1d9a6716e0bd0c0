import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { likeSwitch } from './likeSwitch.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: somePosts } });

test('a post opened by its link leads back to the feed', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/p/photo00001');
  await expect(page.getByText('second bowl. no regrets')).toBeInViewport();
  await likeSwitch(page, 2).click();
  await expect(likeSwitch(page, 3)).toBeChecked();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  await button(page, 'back').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await expect(likeSwitch(page, 3)).toBeChecked();
});

test('a deleted or private post shows a notice, and a post that failed to load can be retried', async ({
  page,
  backend,
}) => {
  backend.controls.planResponse('getPost', { refuse: 'Internal' });
  await openAppAs(page, backend, 'ann', '/p/text000001');
  await button(page, 'try again').click();
  await expect(page.getByText('the dumpling lady waved')).toBeInViewport();
  await expect.poll(() => backend.controls.requests.of('viewPost').length).toBe(1);

  await page.goto('/p/photo00002');
  await button(page, /^picture$/).click();
  const { id } = backend.data.posts.getByShortId('photo00002')!;
  await backend.controls.runAs('ben', `mutation { deletePosts(data: { ids: ["${id}"] }) { success } }`);
  await likeSwitch(page.getByTestId('post'), 0).click();
  // `trial` checks that nothing covers the notice, without clicking.
  await page.getByText('seems like this post is deleted').click({ trial: true });

  for (const [address, notice] of [
    ['/p/nothing001', 'seems like this post is deleted'],
    ['/p/photo00001', 'this circle is private'],
  ] as const) {
    const circle = backend.data.circles.get(backend.data.posts.getByShortId('photo00001')!.circleId)!;
    circle.visibility = 'PRIVATE';
    circle.members.delete(backend.controls.person('ann').id);
    await page.goto(address);
    await expect(page.getByText(notice)).toBeVisible();
    await expect(button(page, 'try again')).toHaveCount(0);
  }
  await button(page, 'Home').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a poll vote on the post page shows after the back end has confirmed it, and can be changed', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/poll000001');
  await expect(page.getByText('4 votes')).toBeVisible();
  const voteRequest = backend.controls.planResponse('voteInPoll', { hold: true });
  await page.getByRole('radio', { name: 'left answer' }).click();
  await voteRequest.arrived;
  await expect(page.getByText('4 votes')).toBeVisible();
  voteRequest.release();
  await expect(page.getByText('80%')).toBeVisible();
  await page.getByRole('radio', { name: 'right answer' }).click();
  await expect(page.getByText('60%')).toBeVisible();
  await page.reload();
  await expect(page.getByText('5 votes')).toBeVisible();
  await expect(page.getByText('40%')).toBeVisible();
});

test('a video that failed to load can be retried, paused and commented on in full screen', async ({
  page,
  backend,
}) => {
  const videos = /videos.*mp4/;
  let refusedCount = 0;
  await page.route(videos, (request) => {
    refusedCount += 1;
    return request.abort();
  });
  await openAppAs(page, backend, 'ann', '/p/video00001');
  const tryAgain = button(page, 'try again');
  // The app retries by itself half a second after the first failure.
  await expect.poll(() => refusedCount).toBe(2);
  await expect(tryAgain).toBeVisible();
  await page.unroute(videos);
  await tryAgain.click();
  const video = page.locator('video');
  const isPaused = () => video.evaluate((element: HTMLVideoElement) => element.paused);
  await button(page, 'pause').click();
  expect(await isPaused()).toBe(true);
  await button(page, 'full screen').click();

  const fullScreen = page.getByRole('dialog');
  await likeSwitch(fullScreen, 0).click();
  await expect(likeSwitch(fullScreen, 1)).toBeChecked();
  await fullScreen.getByRole('button', { name: 'Comments, 0' }).click();
  await fullScreen.getByText('Leave a comment').click();
  await page.getByRole('textbox').fill('is that the ferry?');
  await button(page, 'Post').click();
  // Posting returns to the full-screen video.
  await expect(fullScreen.getByRole('article')).toContainText('is that the ferry?');
  await page.keyboard.press('Escape');
  await expect(fullScreen).toHaveCount(0);
  await expect(button(page, 'Comments, 1')).toBeVisible();
  await expect(video).toBeInViewport();
});

test('a link copied from the share sheet opens the post, and the post’s page copies the same link', async ({
  page,
  context,
  backend,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openAppAs(page, backend, 'ann');
  const copiedLink = () => page.evaluate(() => navigator.clipboard.readText());
  // A double tap keeps the sheet open, even if the second tap is reported late and outside of the sheet.
  await button(page, 'share, 0').first().click();
  await page.waitForTimeout(450);
  await page.mouse.move(60, 60);
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await button(page, 'Copy Link').click();
  await expect(button(page, 'Copied')).toBeVisible();
  const link = await copiedLink();
  await page.goto(new URL(link).pathname);
  await expect(page.getByText('second bowl. no regrets')).toBeInViewport();

  await page.evaluate(() => navigator.clipboard.writeText(''));
  await button(page, 'share, 1').click();
  await expect(page.getByText('copied', { exact: true })).toBeVisible();
  expect(await copiedLink()).toBe(link);
  await expect(button(page, 'share, 2')).toBeVisible();
});

test('a member deletes their own post after confirming, and it disappears from the feed', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  const post = page.getByText('second bowl. no regrets');
  await expect(post).toHaveCount(1);
  await button(page, /^Comments/)
    .first()
    .click();
  await expect(page).toHaveURL(/\/p\/photo00001$/);
  const deletePost = async (answer: string) => {
    await button(page, 'more options').click();
    await button(page, 'delete post').click();
    await expect(page.getByText('this action cannot be undone')).toBeVisible();
    await button(page, answer).click();
  };
  await deletePost('cancel');
  expect(backend.controls.requests.of('deletePosts')).toHaveLength(0);
  backend.controls.planResponse('deletePosts', { refuse: 'Internal' });
  await deletePost('delete post');
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'okay').click();
  // The confirmation dialog is still open.
  await button(page, 'delete post').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(post).toHaveCount(0);
});

test('closing the post viewer scrolls the feed to the last viewed post', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await page.getByRole('button', { name: 'picture' }).first().click();
  const backButton = button(page, 'back');
  await expect(backButton).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeHidden();
  // The feed below the viewer keeps its posts.
  await expect(page.getByText('second bowl').filter({ visible: true })).toBeInViewport();
  const countViews = () => backend.controls.requests.of('viewPost').length;
  expect(countViews()).toBe(1);
  for (const viewCount of [2, 3, 4]) {
    await swipeForward(page);
    await expect.poll(countViews).toBe(viewCount);
  }
  await backButton.click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(page.getByText('the dumpling lady waved')).toBeInViewport();
  expect(countViews()).toBe(4);
});

test('the side menu opens without animation if the user prefers reduced motion', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  const panel = page.getByRole('navigation', { includeHidden: true }).locator('..');
  await expect(panel).toHaveCSS('transition-duration', '0.25s');
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await expect(panel).toHaveCSS('transition-duration', '0s');
});

test('the side menu shows the user and their circles, and closes with Escape or its button', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await expect(button(page, 'menu')).toBeVisible();
  expect(backend.controls.requests.of('getUserCircles')).toHaveLength(0);
  await button(page, 'menu').click();
  const circles = page.getByRole('heading', { name: 'my circles' });
  await expect(circles).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('navigation', { name: 'menu' }).getByText('@ann')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(circles).not.toBeInViewport();
  backend.controls.planResponse('getUserCircles', { refuse: 'Internal' });
  await button(page, 'menu').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // Closes the alert in front, not the menu below it.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alert')).toHaveCount(0);
  await expect(page.getByRole('navigation').getByText('street food')).toBeInViewport();
  await button(page, 'close').click();
  await expect(circles).not.toBeInViewport();
});
