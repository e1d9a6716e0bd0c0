import type { Locator, Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { addSampleComments } from '../backend/src/sample/comments.ts';
import { town } from '../backend/src/sample/town.ts';
import type { Backend } from '../backend/src/server.ts';
import { choosePicturesInPanel, createPictures } from './choosePictures.ts';
import { button, expect, leaveApp, openAppAs, test } from './fixtures.ts';
import { likeSwitch } from './likeSwitch.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: somePosts } });

const comment = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text });
/** Returns the texts of all comments, from top to bottom. */
const readComments = (page: Page) =>
  page
    .getByRole('article')
    .evaluateAll((rows) =>
      rows
        .toSorted((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map(({ textContent }) => textContent),
    );
const findPost = ({ data }: Backend, name: string) => data.posts.getByShortId(name)!;

const attachPictures = (page: Page, count: number) =>
  choosePicturesInPanel(button(page, 'add a picture').last(), count);

async function writeComment(page: Page, text: string) {
  await page.getByRole('textbox', { name: 'Write your response' }).fill(text);
}

test('a comment with two pictures and its reply are still in the thread after a reload', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'mine is from my aunt');
  await attachPictures(page, 3);
  await expect(page.getByText('You can only select 2 attachments')).toBeVisible();
  await button(page, 'Post').click();
  const newComment = comment(page, 'mine is from my aunt');
  await button(newComment, 'reply').click();
  await expect(page.getByText('In response to ann')).toBeVisible();
  await writeComment(page, 'does she take orders?');
  await button(page, 'Post').click();
  await expect(comment(page, 'does she take orders?')).toBeInViewport();

  await page.reload();
  await expect(comment(page, 'does she take orders?')).toBeVisible();
  expect(await readComments(page)).toEqual([
    expect.stringContaining('mine is from my aunt'),
    expect.stringContaining('does she take orders?'),
  ]);
  const [stored] = findPost(backend, 'ownpost001').comments;
  expect(stored).toMatchObject({ attachmentIds: { length: 2 }, replies: { length: 1 } });
  await expect(page.getByLabel('Comments, 2')).toBeVisible();
  await button(page, 'back').click();
  await expect(async () => {
    await swipeForward(page);
    await expect(button(page, 'Comments, 2')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0], timeout: 10_000 });
});

test('the picture of a new comment is visible before its stored copy has loaded', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'look');
  await attachPictures(page, 1);
  await page.route('**/media/files/**', () => {});
  await button(page, 'Post').click();
  await expect(comment(page, 'look').locator('img[src^="blob:"]')).toBeVisible();
});

test('a GIF is found with one search request, and a comment with it survives a reload', async ({
  page,
  backend,
}) => {
  const searchTexts: string[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname === '/gifs/v2/search') searchTexts.push(searchParams.get('q')!);
  });
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await button(page, 'GIF').click();
  await page.getByText('Search Tenor').click();
  await page.getByRole('dialog').getByRole('textbox').pressSequentially('cat', { delay: 50 });
  await button(page, 'cat kitten pet animal cute').click();
  await expect(button(page, 'remove the picture')).toBeVisible();
  expect(searchTexts).toEqual(['cat']);
  // A GIF without text can't be posted.
  await expect(button(page, 'Post')).toBeDisabled();
  await page.reload();
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'nice');
  await button(page, 'Post').click();
  const gifUrl = `${backend.url}/media/gifs/cat.webp`;
  for (const isReloaded of [false, true]) {
    if (isReloaded) await page.reload();
    await expect(comment(page, 'nice').locator(`img[src="${gifUrl}"]`)).toBeVisible();
    await expect(comment(page, 'nice')).not.toContainText('http');
  }
  expect(findPost(backend, 'ownpost001').comments.at(-1)!.text).toBe(`nice ${gifUrl}`);
  // The reloaded page has the post's own address, but going back must not lead to the post again.
  await button(page, 'back').click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('a long comment is collapsed even if it was added while another page covered the thread', async ({
  page,
  backend,
}) => {
  // Thousands of zero-width characters where the third line is cut off. They must not slow down the page.
  const createLongText = (width: number) =>
    `a\na\n${'i'.repeat(width)}${'\u200B'.repeat(3000)}${'W'.repeat(16)} ${'a '.repeat(99)}`;
  const thread = [88, 94, 100].map((width) => ({ author: 'ben', text: createLongText(width) }));
  addSampleComments(backend.data, findPost(backend, 'ownpost001'), thread);
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'one more thing. '.repeat(40));
  await button(page, 'Post').click();
  await expect(button(comment(page, 'one more thing'), 'see more')).toBeVisible();
});

test('a comment isn’t posted if a picture fails to upload, and a retry uploads only the missing one', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'look');
  await attachPictures(page, 2);
  controls.planResponse('createFile', {});
  controls.planResponse('createFile', { refuse: 'Internal' });
  await button(page, 'Post').click();
  await button(page, 'okay').click();
  expect(controls.requests.of('createComment')).toHaveLength(0);
  await page.reload();
  await page.getByText('Leave a comment').click();
  await expect(button(page, 'remove the picture')).toHaveCount(2);
  await button(page, 'Post').click();
  await expect(comment(page, 'look')).toBeVisible();
  const { attachmentIds } = findPost(backend, 'ownpost001').comments[0]!;
  const sizes = attachmentIds.map((id) => data.attachments.get(id)!.size);
  expect(sizes).toEqual(createPictures(2).map(({ buffer }) => buffer.length));
  expect(controls.requests.of('createFile')).toHaveLength(3);
});

test('a comment can’t be edited while it waits for a picture', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'look');
  const { promise: pictureReleased, resolve: releasePicture } = Promise.withResolvers<void>();
  await page.route(/pizza/, (route) => pictureReleased.then(() => route.continue()));
  await button(page, 'add a picture').last().click();
  await button(page, /^photo pizza/).click();
  await button(page, 'Post').click();
  await expect(page.getByRole('textbox')).not.toBeEditable();
  releasePicture();
  await expect(comment(page, 'look')).toBeVisible();
  expect(findPost(backend, 'ownpost001').comments[0]!.attachmentIds).toHaveLength(1);
});

test('a comment rejected because comments were switched off is kept until they are switched on again', async ({
  page,
  backend,
}) => {
  const reason = 'commenting is disabled by moderators of this circle';
  await openAppAs(page, backend, 'ben', '/p/text000001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'too late?');
  const circle = backend.data.circles.get(findPost(backend, 'text000001').circleId)!;
  circle.disabledOptions.add('Comments');
  await button(page, 'Post').click();
  await expect(page.getByRole('alert')).toContainText(reason);
  await button(page, 'okay').click();
  await expect(page.getByRole('textbox')).toHaveValue('too late?');
  await page.reload();
  await expect(page.getByText(reason)).toBeVisible();
  await expect(page.getByText('Leave a comment')).toHaveCount(0);

  circle.disabledOptions.delete('Comments');
  await page.reload();
  await page.getByText('Leave a comment').click();
  await expect(page.getByRole('textbox')).toHaveValue('too late?');
});

test('commenting on a post that was deleted in the meantime shows the reason for the failure', async ({
  page,
  backend,
}) => {
  const reason = 'commenting not allowed on deleted posts';
  await openAppAs(page, backend, 'ben', '/p/text000001');
  await page.getByText('Leave a comment').click();
  await writeComment(page, 'too late?');
  findPost(backend, 'text000001').deletedAt = backend.data.now();
  await button(page, 'Post').click();
  await expect(page.getByRole('alert')).toContainText(reason);
  await button(page, 'okay').click();
  await expect(page.getByRole('alert')).toHaveCount(0);
  await button(page, 'back').click();
  await expect(page.getByText(reason)).toBeVisible();
});

test('likes and dislikes change a comment’s score at once and are rolled back if the request fails', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben', '/p/text000001');
  for (const [text, score] of [
    ['she waved at me too', 2],
    ['that is not how families work', 0],
  ] as const) {
    const row = comment(page, text);
    const dislikeSwitch = row.getByRole('switch', { name: 'dislike' });
    await likeSwitch(row, score).click();
    await expect(likeSwitch(row, score + 1)).toBeChecked();
    await likeSwitch(row, score + 1).click();
    await expect(likeSwitch(row, score)).not.toBeChecked();
    await dislikeSwitch.click();
    await expect(likeSwitch(row, score - 1)).toBeVisible();
    await expect(dislikeSwitch).toBeChecked();
    const stored = [...backend.data.comments.values()].find((storedComment) =>
      storedComment.text.startsWith(text),
    )!;
    await expect.poll(() => [...stored.reactions.byPerson.values()]).toEqual([':thumbsdown:']);

    const refusedRequest = backend.controls.planResponse('reactToComment', {
      refuse: 'Internal',
      hold: true,
    });
    await likeSwitch(row, score - 1).click();
    await expect(likeSwitch(row, score + 1)).toBeChecked();
    refusedRequest.release();
    await expect(page.getByText('Something went wrong').last()).toBeVisible();
    await expect(likeSwitch(row, score - 1)).not.toBeChecked();
  }
});

test('a moderator replaces the pinned comment after confirming, other members can’t pin', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  await openAppAs(page, backend, 'ann', '/p/text000001');
  await button(comment(page, 'evidence'), 'more options').click();
  await button(page, 'pin').click();
  await expect(page.getByText('changing pinned comment?')).toBeVisible();
  await expect(page.getByRole('dialog')).toContainText('she waved at me too');
  await button(page, 'yes, continue').click();
  await expect(comment(page, 'pinned comment')).toContainText('evidence');
  expect((await readComments(page))[0]).toContain('evidence');

  const benPage = await openBrowserAs('ben', '/p/text000001');
  await button(comment(benPage, 'evidence'), 'more options').click();
  await expect(button(benPage, 'share').last()).toBeVisible();
  await expect(button(benPage, 'pin')).toHaveCount(0);
});

test('a deleted comment leaves a placeholder with its replies, and a long comment can be expanded', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/p/text000001');
  const answeredComment = comment(page, 'then you pay next time');
  await button(answeredComment, 'more options').click();
  const deleteRequest = backend.controls.planResponse('deleteComment', { hold: true });
  await button(page, 'delete').click();
  await expect(answeredComment.getByRole('progressbar')).toBeVisible();
  deleteRequest.release();
  await expect(answeredComment).toHaveCount(0);
  expect((await readComments(page)).slice(1, 3)).toEqual([
    expect.stringContaining('comment deleted'),
    expect.stringContaining('that is not how families work'),
  ]);

  await button(comment(page, 'comment deleted').last(), 'reply').click();
  await expect(page.getByText('Post a comment')).toBeVisible();
  await expect(page.getByText('her dumplings are only average')).toHaveCount(0);
  await button(page, 'back').last().click();

  const longComment = comment(page, 'For everybody who asks');
  await expect(longComment).not.toContainText('say thank you');
  await button(longComment, 'see more').click();
  await expect(longComment).toContainText('say thank you');
  await button(longComment, 'see less').click();
  await expect(longComment).not.toContainText('say thank you');
});

test('tapping a comment below a post in the feed opens the thread and highlights the comment', async ({
  page,
  backend,
}) => {
  const stalls = [
    'noodles',
    'dumplings',
    'satay',
    'soup',
    'skewers',
    'crepes',
    'tea',
    'buns',
    'figs',
    'corn',
  ];
  const thread = stalls.map((text) => ({ author: 'ben', text }));
  addSampleComments(backend.data, findPost(backend, 'link000001'), thread);
  await openAppAs(page, backend, 'ann');
  const preview = button(page, '@ben corn');
  await expect(page.getByRole('switch', { name: /^like/ }).first()).toBeVisible();
  await swipeForward(page, 4);
  await preview.click();
  const targetComment = comment(page, 'corn');
  await expect(targetComment).toBeInViewport();
  await expect(targetComment).not.toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
  await expect(comment(page, 'figs')).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
});

test('a circle link in a comment opens the circle in the app', async ({ page, backend }) => {
  const thread = [{ author: 'ben', text: `more of it at ${backend.url}/c/street%20food` }];
  addSampleComments(backend.data, findPost(backend, 'ownpost001'), thread);
  await openAppAs(page, backend, 'ann', '/p/ownpost001');
  await comment(page, 'more of it').getByRole('link').click();
  await expect(page).toHaveURL(/\/(c|circle)\//);
});

test('analytics track both sent and cancelled replies from the feed', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await expect(page.getByRole('switch', { name: /^like/ }).first()).toBeVisible();
  await swipeForward(page, 3);
  const reply = button(page, /^reply, /).first();
  await expect(reply).toBeInViewport();
  const field = page.getByRole('textbox');
  await reply.click();
  await button(page, 'back').click();
  await expect(field).toHaveCount(0);
  await reply.click();
  await writeComment(page, 'with salt');
  await button(page, 'Post').click();
  await expect(field).toHaveCount(0);
  await leaveApp(page);
  const getTrackedReplies = () =>
    backend.controls.analyticsEvents
      .map(({ event_properties }) => String(event_properties?.['button_name']))
      .filter((name) => name.includes('reply'));
  await expect
    .poll(getTrackedReplies)
    .toEqual(['reply_comment_from_feed', 'cancel_reply_comment_from_feed', 'reply_comment_from_feed']);
});

test.describe('a thread of 500 comments', () => {
  test.use({ backendOptions: { scenario: town } });

  async function scrollTo(page: Page, row: Locator) {
    await expect(page.getByRole('article').first()).toBeVisible();
    await page.mouse.move(200, 500);
    await expect(async () => {
      await page.mouse.wheel(0, 3000);
      await expect(row).toBeInViewport({ timeout: 50 });
    }).toPass({ timeout: 20_000, intervals: [50] });
  }

  test('scrolls to its last comment', async ({ page, backend }) => {
    await openAppAs(page, backend, 'ann', '/p/thread0001');
    const { comments } = findPost(backend, 'thread0001');
    await scrollTo(page, comment(page, comments.at(-1)!.text).last());
  });

  test('loads without warnings while the page for writing a comment covers it', async ({ page, backend }) => {
    const warnings: string[] = [];
    page.on('console', (message) => message.type() === 'warning' && warnings.push(message.text()));
    const commentsRequest = backend.controls.planResponse('getComments', { hold: true });
    await openAppAs(page, backend, 'ann', '/p/thread0001');
    await page.getByText('Leave a comment').click();
    await writeComment(page, 'toast');
    await commentsRequest.arrived;
    const responseArrived = page.waitForResponse(
      (response) => response.request().postData()?.includes('getComments') ?? false,
    );
    commentsRequest.release();
    await responseArrived;
    await button(page, 'back').click();
    await expect(page.getByRole('article').first()).toBeInViewport();
    expect(warnings).toEqual([]);
  });

  test('keeps its scroll position after a reply', async ({ page, backend }) => {
    const lastComment = findPost(backend, 'thread0001').comments.at(-1)!;
    lastComment.text = 'who has the recipe?';
    await openAppAs(page, backend, 'ann', '/p/thread0001');
    const question = comment(page, lastComment.text);
    await scrollTo(page, question);
    await button(question, 'reply').click();
    await writeComment(page, 'my aunt');
    await button(page, 'Post').click();
    await expect(comment(page, 'my aunt')).toBeInViewport();
    await expect(question).toBeInViewport();
  });
});
