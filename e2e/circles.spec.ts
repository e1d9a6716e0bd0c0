import type { Page } from '@playwright/test';
import { addPost } from '../backend/src/data/posts.ts';
import { someCircles } from '../backend/src/features/circles/sample/someCircles.ts';
import type { Backend } from '../backend/src/server.ts';
import { cabin } from './circles.ts';
import { showChats } from './chats.ts';
import { button, enterAs, expect, heading, leaveApp, test } from './fixtures.ts';
import { scrollTo } from './scrollTo.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: someCircles } });

/** Ignores texts on pages below. */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true });
const streetFood = '/c/street%20food';

/** "post 0" is the newest. */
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

test('a user opens a circle from a post, joins it and posts in it', async ({ page, backend }) => {
  await enterAs(page, backend, 'cleo');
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
  const sending = backend.controls.planResponse('createPost', { hold: true });
  await button(page, 'send').click();
  await expect(heading(page, 'street food')).toBeVisible();
  const { id } = backend.controls.circle('street food');
  const count = backend.data.posts.ofCircle(id).length;
  await expect(text(page, String(count))).toBeVisible();
  sending.release();
  await expect(text(page, 'hello from cleo')).toBeVisible();
  // Under the circle's name and in its statistics.
  await expect(page.getByText(`${count + 1} posts`)).toBeVisible();
  await expect(text(page, String(count + 1))).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await expect(button(page, 'join: street food')).toHaveCount(0);
});

test('leaving a circle asks for confirmation, closes only its page and removes its chat', async ({
  page,
  backend,
}) => {
  await enterAs(page, backend, 'ben');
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
  await enterAs(page, backend, 'ann', streetFood);
  await page.getByText('TOP POSTS ALL TIME').click();
  const sorted = backend.controls.planResponse('sortedCirclePostsConnection', { hold: true });
  await page.getByRole('radio', { name: 'NEW POSTS' }).click();
  await expect(text(page, 'NEW POSTS')).toBeVisible();
  await sorted.arrived;
  await expect(page.getByRole('progressbar')).toBeVisible();
  sorted.release();
  // The back end saves the order when it returns the first posts in it.
  const asked = () => backend.controls.requests.of('sortedCirclePostsConnection').at(-1)?.variables;
  await expect.poll(asked).toMatchObject({ sortingType: 'NEW' });
  await expect(text(page, 'second bowl. no regrets')).toBeVisible();
  const slow = { delay: 300 };
  backend.controls.planResponse('postsSortingType', slow);
  backend.controls.planResponse('sortedCirclePostsConnection', slow);
  await page.reload();
  await expect(text(page, 'NEW POSTS')).toBeVisible();
  await button(page, 'picture').first().click();
  await button(page, 'NEW POSTS').click();
  await page.getByRole('radio', { name: 'TOP POSTS THIS MONTH' }).click();
  await expect(button(page, 'TOP POSTS THIS MONTH')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('TOP POSTS THIS MONTH')).toBeVisible();
  await expect.poll(asked).toMatchObject({ sortingType: 'TRENDING_THIS_MONTH' });
});

test('closing the post viewer far down in a list scrolls the list to the last viewed post', async ({
  page,
  backend,
}) => {
  addManyPosts(backend, 70);
  backend.controls.planResponse('postsSortingType', {
    change: (answer) => Object.assign(answer, { postsSortingType: 'NEW' }),
  });
  await enterAs(page, backend, 'ann', streetFood);
  await scrollTo(text(page, 'post 60'));
  await text(page, 'post 60').click();
  await expect(button(page, 'NEW POSTS')).toBeVisible();
  await swipeForward(page, 3);
  await expect(text(page, 'post 63')).toBeInViewport();
  await page.goBack();
  await expect(text(page, 'post 63')).toBeInViewport();
  expect(backend.controls.requests.of('sortedCirclePostsConnection').length).toBeLessThan(9);
  await page.mouse.wheel(0, -300);
  await expect(text(page, 'post 62')).toBeInViewport();
});

test('a private circle shows its posts only to members', async ({ page, backend }) => {
  await enterAs(page, backend, 'cleo', cabin);
  await expect(heading(page, 'the lindqvist cabin')).toBeVisible();
  await expect(page.getByText(/^this circle is private/)).toBeVisible();
  expect(backend.controls.requests.of('sortedCirclePostsConnection')).toHaveLength(0);
  await button(page, 'Join').click();
  await expect(page.getByText('who has the keys?')).toBeVisible();
});

test('the post button explains why members can’t post in a circle', async ({ page, backend }) => {
  await enterAs(page, backend, 'ben', '/c/cozy%20reads');
  await button(page, 'Post').first().click();
  await expect(page.getByText('posting is restricted')).toBeVisible();
});

const tiles = (page: Page) => page.getByRole('button', { name: 'Post, @ben' });

test('a member who manages posts can delete several at once, other users can’t select any', async ({
  page,
  backend,
  enter,
}) => {
  addManyPosts(backend, 4);
  backend.controls.planResponse('postsSortingType', {
    change: (answer) => Object.assign(answer, { postsSortingType: 'NEW' }),
  });
  await enterAs(page, backend, 'ann', streetFood);
  await button(page, 'side by side').click();
  await tiles(page).first().click({ button: 'right' });
  for (const i of [1, 2]) await page.getByRole('checkbox').nth(i).click();
  await button(page, 'delete selected (3)').click();
  backend.controls.planResponse('deletePosts', { refuse: 'Internal' });
  await button(page, 'delete').click();
  await button(page, 'okay').click();
  // The confirmation dialog is still open.
  await button(page, 'delete').click();
  await expect(text(page, 'post 0')).toHaveCount(0);
  await expect(text(page, 'post 3')).toBeVisible();

  const cleo = await enter('cleo', streetFood);
  await button(cleo, 'side by side').click();
  await tiles(cleo).first().click({ button: 'right' });
  await expect(cleo.getByText('select post')).toHaveCount(0);
});

test('tapping names on posts and tiles opens the author’s profile or the circle', async ({
  page,
  backend,
}) => {
  await enterAs(page, backend, 'ann');
  await text(page, '@ben').first().click();
  await expect(heading(page, 'Ben Osei')).toBeVisible();
  await page.goBack();
  await text(page, 'street food').first().click();
  await button(page, 'side by side').click();
  await text(page, '@ben').first().click();
  await expect(heading(page, 'Ben Osei')).toBeVisible();
  await leaveApp(page);
  const reported = () =>
    backend.controls.analyticsEvents.flatMap(({ event_type, event_properties: about }) =>
      about?.post_id && !event_type.startsWith('Post ') ? (about.button_name ?? event_type) : [],
    );
  // Neither the circle of a picture post nor the author of a tile is tracked as opened from the feed.
  await expect.poll(reported).toEqual(['go_profile_from_feed']);
});

test('the side menu lists recently visited circles, newest first', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann');
  await button(page, 'menu').click();
  const menu = page.getByRole('navigation', { name: 'menu' });
  // Browsers scroll to the focused element, even to a button that the menu has pushed aside.
  const opener = page.getByLabel('menu', { exact: true }).first();
  await opener.evaluate((element) => element.scrollIntoView({ inline: 'center' }));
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
