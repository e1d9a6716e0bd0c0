import type { Page } from '@playwright/test';
import { addPost } from '../backend/src/data/posts.ts';
import { someCircles } from '../backend/src/features/circles/sample/someCircles.ts';
import { addSampleCircle } from '../backend/src/sample/circles.ts';
import type { Backend } from '../backend/src/server.ts';
import { cabinPath } from './circles.ts';
import { showChats } from './chats.ts';
import { button, expect, heading, leaveApp, openAppAs, test } from './fixtures.ts';
import { scrollTo } from './scrollTo.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: someCircles } });

/** Ignores texts on the pages below the front page. */
const visibleText = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
const streetFoodPath = '/c/street%20food';

/** Adds posts by Ben to "street food". "post 0" is the newest. */
function addManyPosts({ controls, data }: Backend, count: number) {
  const [circle, ben] = [controls.circle('street food'), controls.person('ben')];
  for (let i = count - 1; i >= 0; i--)
    addPost(data, {
      circleId: circle.id,
      authorId: ben.id,
      content: { type: 'TEXT', text: `post ${i}`, more: '', color: 'blue' },
      createdAt: new Date(Date.now() - i * 1000).toISOString(),
    });
}

for (const [place, open] of [
  ['side menu', (page: Page) => button(page, 'menu').click()],
  ['chat list', (page: Page) => showChats(page, 'my circles')],
] as const)
  test(`a circle that is still being joined when the ${place} opens appears there`, async ({
    page,
    backend,
  }) => {
    addSampleCircle(backend.data, 'vinyl sundays', { ben: 'DIRECTOR' });
    await openAppAs(page, backend, 'ann', '/c/vinyl%20sundays');
    const joinRequest = backend.controls.planResponse('joinCircles', { hold: true });
    await button(page, 'Join').click();
    await joinRequest.arrived;
    await button(page, 'back').click();
    await open(page);
    const circles = page.getByRole('button', { name: 'vinyl sundays' }).filter({ visible: true });
    await expect(page.getByRole('button', { name: 'cozy reads' }).filter({ visible: true })).toBeVisible();
    const countBefore = await circles.count();
    joinRequest.release();
    await expect(circles).toHaveCount(countBefore + 1);
  });

test('a user opens a circle from a post, joins it and posts in it', async ({ page, backend }) => {
  await openAppAs(page, backend, 'cleo');
  await page.getByText('street food', { exact: true }).first().click();
  await expect(page.getByText('2 members')).toBeVisible();
  // The cover is scaled to the width of the page, not cropped.
  const cover = page.locator('img[src*="1200x600"]').filter({ visible: true }).first();
  await expect.poll(async () => (await cover.boundingBox())?.width).toBe(390);
  await button(page, 'Join').click();
  await expect(button(page, 'Joined')).toBeVisible();
  await expect(page.getByText('3 members')).toBeVisible();
  await button(page, 'Post').click();
  await page.getByRole('tab', { name: 'thought' }).click();
  await page.getByRole('textbox').fill('hello from cleo');
  const sendRequest = backend.controls.planResponse('createPost', { hold: true });
  await button(page, 'send').click();
  await expect(heading(page, 'street food')).toBeVisible();
  const { id } = backend.controls.circle('street food');
  const count = backend.data.posts.ofCircle(id).length;
  await expect(visibleText(page, String(count))).toBeVisible();
  sendRequest.release();
  await expect(visibleText(page, 'hello from cleo')).toBeVisible();
  // The number is shown under the circle's name and in its statistics.
  await expect(page.getByText(`${count + 1} posts`)).toBeVisible();
  await expect(visibleText(page, String(count + 1))).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(button(page, 'join: street food')).toHaveCount(0);
});

test('leaving a circle asks for confirmation, closes only its page and removes its chat', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ben');
  await showChats(page, 'my circles');
  await expect(button(page, /street food/)).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByText('street food', { exact: true }).first().click();
  await button(page, 'more options').first().click();
  await button(page, 'leave circle').click();
  await expect(page.getByText('are you sure you want to leave this circle?')).toBeVisible();
  await button(page, 'leave circle').dblclick();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(button(page, 'join: street food').first()).toBeVisible();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await expect(button(page, /street food/)).toHaveCount(0);
  expect(backend.controls.requests.of('leaveCircles')).toHaveLength(1);
});

test('a sort order chosen on the circle’s page or in the post viewer is kept after a reload', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', streetFoodPath);
  await page.getByText('TOP POSTS ALL TIME').click();
  const postsRequest = backend.controls.planResponse('sortedCirclePostsConnection', { hold: true });
  await page.getByRole('radio', { name: 'NEW POSTS' }).click();
  await expect(visibleText(page, 'NEW POSTS')).toBeVisible();
  await postsRequest.arrived;
  await expect(page.getByRole('progressbar')).toBeVisible();
  postsRequest.release();
  // The back end saves the order when it returns the first posts in it.
  const getLastSortVariables = () =>
    backend.controls.requests.of('sortedCirclePostsConnection').at(-1)?.variables;
  await expect.poll(getLastSortVariables).toMatchObject({ sortingType: 'NEW' });
  await expect(visibleText(page, 'second bowl. no regrets')).toBeVisible();
  const delay = { delay: 300 };
  backend.controls.planResponse('postsSortingType', delay);
  backend.controls.planResponse('sortedCirclePostsConnection', delay);
  await page.reload();
  await expect(visibleText(page, 'NEW POSTS')).toBeVisible();
  await button(page, 'picture').first().click();
  await button(page, 'NEW POSTS').click();
  await page.getByRole('radio', { name: 'TOP POSTS THIS MONTH' }).click();
  await expect(button(page, 'TOP POSTS THIS MONTH')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('TOP POSTS THIS MONTH')).toBeVisible();
  await expect.poll(getLastSortVariables).toMatchObject({ sortingType: 'TRENDING_THIS_MONTH' });
});

test('closing the post viewer far down in a list scrolls the list to the last viewed post', async ({
  page,
  backend,
}) => {
  addManyPosts(backend, 70);
  backend.controls.planResponse('postsSortingType', {
    change: (answer) => Object.assign(answer, { postsSortingType: 'NEW' }),
  });
  await openAppAs(page, backend, 'ann', streetFoodPath);
  await scrollTo(visibleText(page, 'post 60'));
  await visibleText(page, 'post 60').click();
  // Not `visibleText`: the circle's page contains the same text, and a swipe before the viewer is open is lost.
  await expect(page.getByTestId('post').getByText('post 60')).toBeInViewport();
  await expect(button(page, 'NEW POSTS')).toBeVisible();
  await swipeForward(page, 3);
  await expect(visibleText(page, 'post 63')).toBeInViewport();
  await page.goBack();
  await expect(visibleText(page, 'post 63')).toBeInViewport();
  expect(backend.controls.requests.of('sortedCirclePostsConnection').length).toBeLessThan(9);
  await page.mouse.wheel(0, -300);
  await expect(visibleText(page, 'post 62')).toBeInViewport();
});

test('a private circle shows its posts only to members', async ({ page, backend }) => {
  await openAppAs(page, backend, 'cleo', cabinPath);
  await expect(heading(page, 'the lindqvist cabin')).toBeVisible();
  await expect(page.getByText(/^this circle is private/)).toBeVisible();
  expect(backend.controls.requests.of('sortedCirclePostsConnection')).toHaveLength(0);
  await button(page, 'Join').click();
  await expect(page.getByText('who has the keys?')).toBeVisible();
});

test('the post button explains why members can’t post in a circle', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ben', '/c/cozy%20reads');
  await button(page, 'Post').first().click();
  await expect(page.getByText('posting is restricted')).toBeVisible();
});

const postTiles = (page: Page) => page.getByRole('button', { name: 'Post, @ben' });

test('a member who manages posts can delete several at once, other users can’t select any', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  addManyPosts(backend, 4);
  backend.controls.planResponse('postsSortingType', {
    change: (answer) => Object.assign(answer, { postsSortingType: 'NEW' }),
  });
  await openAppAs(page, backend, 'ann', streetFoodPath);
  await button(page, 'side by side').click();
  await postTiles(page).first().click({ button: 'right' });
  for (const i of [1, 2]) await page.getByRole('checkbox').nth(i).click();
  await button(page, 'delete selected (3)').click();
  backend.controls.planResponse('deletePosts', { refuse: 'Internal' });
  await button(page, 'delete').click();
  await button(page, 'okay').click();
  // The confirmation dialog is still open.
  await button(page, 'delete').click();
  await expect(visibleText(page, 'post 0')).toHaveCount(0);
  await expect(visibleText(page, 'post 3')).toBeVisible();
  const remainingPosts = backend.data.posts.ofCircle(backend.controls.circle('street food').id);
  await expect(page.getByText(`${remainingPosts.length} posts •`)).toBeVisible();

  const cleo = await openBrowserAs('cleo', streetFoodPath);
  await button(cleo, 'side by side').click();
  await postTiles(cleo).first().click({ button: 'right' });
  await expect(cleo.getByText('select post')).toHaveCount(0);
});

test('tapping names on posts and tiles opens the author’s profile or the circle', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann');
  await visibleText(page, '@ben').first().click();
  await expect(heading(page, 'Ben Osei')).toBeVisible();
  await page.goBack();
  await visibleText(page, 'street food').first().click();
  await button(page, 'side by side').click();
  await visibleText(page, '@ben').first().click();
  await expect(heading(page, 'Ben Osei')).toBeVisible();
  await leaveApp(page);
  const getTrackedEvents = () =>
    backend.controls.analyticsEvents.flatMap(({ event_type, event_properties: properties }) =>
      properties?.post_id && !event_type.startsWith('Post ') ? (properties.button_name ?? event_type) : [],
    );
  // Neither the circle of a picture post nor the author of a tile is tracked as opened from the feed.
  await expect.poll(getTrackedEvents).toEqual(['go_profile_from_feed']);
});

test('the side menu lists recently visited circles, newest first', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await button(page, 'menu').click();
  const menu = page.getByRole('navigation', { name: 'menu' });
  // Simulates a browser that scrolls to the focused menu button, which the open menu has pushed aside.
  const menuButton = page.getByLabel('menu', { exact: true }).first();
  await menuButton.evaluate((element) => element.scrollIntoView({ inline: 'center' }));
  await expect(menu).toBeInViewport({ ratio: 1 });
  for (const name of ['cozy reads', 'street food']) {
    await menu.getByRole('button', { name }).last().click();
    await expect(heading(page, name)).toBeVisible();
    // A visit is tracked only after the circle has loaded.
    await expect
      .poll(() => backend.controls.requests.of('viewCircle').at(-1)?.variables)
      .toEqual({
        circleId: backend.controls.circle(name).id,
      });
    await page.goBack();
    await expect(menu.getByRole('button', { name: / (cozy|street) / }).first()).toHaveAccessibleName(
      new RegExp(name),
    );
  }
  await button(page, 'view all').click();
  await expect(page.getByRole('button', { name: 'street food' }).last()).toBeVisible();
});
