import type { Page } from '@playwright/test';
import { somePosts } from '../backend/src/features/posts/sample/somePosts.ts';
import { addSampleCircle } from '../backend/src/sample/circles.ts';
import { addSampleComments } from '../backend/src/sample/comments.ts';
import { addTownPeople, personId } from '../backend/src/sample/people.ts';
import { addPosts, text } from '../backend/src/sample/posts.ts';
import type { Scenario } from '../backend/src/sample/Scenario.ts';
import { findClippedTexts } from './findClippedTexts.ts';
import { findLowContrastTexts } from './findLowContrastTexts.ts';
import { button, expect, openAppAs, test, waitOutDoubleTap } from './fixtures.ts';
import { scrollTo } from './scrollTo.ts';

/** Cleo has written 70 posts. Ben's last post and a comment on it are in a private circle. */
const manyPosts: Scenario = (site) => {
  somePosts(site);
  const { data } = site;
  addTownPeople(data, ['cleo', 'jonas']);
  const cabin = 'the lindqvist cabin';
  addSampleCircle(data, cabin, { ann: 'DIRECTOR', ben: 'MEMBER' });
  data.circles.values().find(({ name }) => name === cabin)!.visibility = 'PRIVATE';
  addPosts(data, [
    ...Array.from({ length: 70 }, (_, i) => ({
      shortId: `cleospost${String(i).padStart(2, '0')}`,
      author: 'cleo',
      minutesAgo: i + 60,
      content: text(`moon ${i}`),
    })),
    { shortId: 'cabinpost1', author: 'ben', circle: cabin, minutesAgo: 2, content: text('the key is here') },
  ]);
  addSampleComments(data, data.posts.getByShortId('cabinpost1')!, [{ author: 'ben', text: 'no, there' }]);
};
test.use({ backendOptions: { scenario: manyPosts } });

const profileHeading = (page: Page, name: string) => page.getByRole('heading', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('a member’s name and picture open their profile from posts, comments, chats and circles', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/u/ben');
  const ben = profileHeading(page, 'Ben Osei');
  await expect(ben).toBeVisible();
  await page.goto('/p/text000001');
  // The author's name on the post, then on a comment.
  for (const name of [
    button(page, 'ben').first(),
    page.getByRole('article').getByRole('button', { name: 'ben' }).first(),
  ]) {
    await name.click();
    await expect(ben).toBeVisible();
    await page.goBack();
  }
  await page.goto(`/chat/${backend.controls.chat('ann', 'ben').id}`);
  await button(page, 'ben').last().click();
  await expect(ben).toBeVisible();

  await page.goto('/c/street%20food');
  await page.getByText('see rules and members').click();
  await tab(page, 'Members').click();
  await button(page.getByRole('dialog'), 'ben').click();
  await button(page.getByRole('dialog').last(), /Ben Osei/).click();
  await expect(ben).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.goto('/');
  await button(page, '@ann').click();
  await expect(profileHeading(page, 'Ann Lindqvist')).toBeVisible();
  await expect(button(page, 'Edit profile')).toBeVisible();
});

test('following shows at once, and a failed unfollow is rolled back with the follower count', async ({
  page,
  backend,
}) => {
  const { controls, data } = backend;
  await openAppAs(page, backend, 'ann', '/u/cleo');
  await expect(button(page, /0\s*Followers/)).toBeVisible();
  const slowRequest = controls.planResponse('changeFollowStatus', { hold: true });
  await button(page, 'Follow').click();
  await expect(button(page, 'Following')).toBeVisible();
  await expect(button(page, /1\s*Follower$/)).toBeVisible();
  const responseArrived = page.waitForResponse((answer) =>
    Boolean(answer.request().postData()?.includes('changeFollowStatus')),
  );
  slowRequest.release();
  await responseArrived;
  expect(data.follows.has(personId('ann'), personId('cleo'))).toBe(true);

  controls.planResponse('changeFollowStatus', { refuse: 'Internal' });
  await waitOutDoubleTap(page);
  await button(page, 'Following').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(button(page, 'Following')).toBeVisible();
  await expect(button(page, /1\s*Follower$/)).toBeVisible();
});

test('the profile of a blocked member is empty until they are unblocked', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/p/photo00001');
  await expect(button(page, 'follow')).toBeVisible();
  await button(page, 'ben').first().click();
  await button(page, 'Follow').click();
  await button(page, 'more options').first().click();
  const blockRequest = backend.controls.planResponse('changeBlockStatus', { hold: true });
  await button(page, 'block').click();
  await expect(button(page, 'Following')).toHaveAttribute('aria-busy', 'true');
  await button(page, 'Following').click();
  blockRequest.release();
  await expect(button(page, 'Blocked')).toBeVisible();
  expect(backend.controls.requests.of('changeFollowStatus')).toHaveLength(1);
  await expect(page.getByRole('tab')).toHaveCount(0);
  await expect(button(page, 'Chat')).toBeDisabled();
  await expect(button(page, /0\s*Followers/)).toBeVisible();
  // Their posts have no follow button either.
  await page.goBack();
  await expect(page.getByText('second bowl. no regrets')).toBeVisible();
  await expect(button(page, 'follow')).toHaveCount(0);
  await button(page, 'ben').first().click();
  await button(page, 'Blocked').click();
  await expect(button(page, 'Follow')).toBeVisible();
  await expect(tab(page, 'Posts')).toBeVisible();
});

test('a follower who is still being blocked when the user returns to the followers disappears there', async ({
  page,
  backend,
}) => {
  backend.data.follows.set(personId('ben'), personId('ann'), true);
  await openAppAs(page, backend, 'ann', '/u/ann');
  await button(page, /1\s*Follower$/).click();
  await button(page, 'ben').click();
  await button(page, 'more options').first().click();
  const blockRequest = backend.controls.planResponse('changeBlockStatus', { hold: true });
  await button(page, 'block').click();
  await blockRequest.arrived;
  await page.goBack();
  await expect(button(page, 'ben')).toBeInViewport();
  blockRequest.release();
  await expect(button(page, 'ben')).toHaveCount(0);
});

test('the list of followers shows the user’s new name after a change in between', async ({
  page,
  backend,
}) => {
  backend.data.follows.set(personId('ann'), personId('ben'), true);
  await openAppAs(page, backend, 'ann', '/u/ben');
  await button(page, /1\s*Follower$/).click();
  await button(page, 'ann').click();
  await expect(button(page, 'Edit profile')).toBeVisible();
  backend.controls.person('ann').username = 'anna';
  await page.goBack();
  await expect(button(page, 'anna')).toBeInViewport();
});

test('posts and comments from a private circle show on a profile only to the circle’s members', async ({
  page,
  backend,
  openBrowserAs,
}) => {
  await openAppAs(page, backend, 'ann', '/u/ben');
  await expect(button(page, 'the key is here').first()).toBeVisible();
  await tab(page, 'Comments').click();
  await page.getByText('no, there').click();
  // The post's page opens at the comment.
  await expect(page.getByRole('article')).toContainText('no, there');

  const cleo = await openBrowserAs('cleo', '/u/ben');
  await expect(cleo.getByText('second bowl. no regrets').filter({ visible: true })).toBeVisible();
  await expect(cleo.getByText('the key is here')).toHaveCount(0);
  await tab(cleo, 'Comments').click();
  await expect(cleo.getByText(/^c\/street food/).first()).toBeVisible();
  await expect(cleo.getByText('no, there')).toHaveCount(0);
});

test('a profile keeps its scroll position after opening a post or another tab', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann', '/u/cleo');
  const post = page.getByText('moon 60', { exact: true });
  await expect(page.getByText('moon 1', { exact: true })).toBeVisible();
  await scrollTo(post);
  const getPostPosition = async () => Math.round((await post.boundingBox())!.y);
  const positionBefore = await getPostPosition();
  await post.click();
  await expect(tab(page, 'Posts')).toBeHidden();
  await page.goBack();
  await expect(tab(page, 'Posts')).toBeVisible();
  expect(Math.abs((await getPostPosition()) - positionBefore)).toBeLessThan(2);

  // The header keeps its position in each tab, even above an empty list.
  const getTabBarBox = () => tab(page, 'Comments').boundingBox();
  const tabBarBox = await getTabBarBox();
  await tab(page, 'Comments').click();
  await expect(page.getByText('there’s nothing to show').first()).toBeInViewport();
  expect(await getTabBarBox()).toEqual(tabBarBox);
  // Each list has its own tab bar, so the focus moves to the visible one.
  await expect(tab(page, 'Comments')).toBeFocused();
  await tab(page, 'Posts').click();
  await expect(post).toBeInViewport();
});

test('a new comment on a post appears in the user’s own comments after going back', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', '/u/ann');
  await tab(page, 'Comments').click();
  await page.getByText('evidence').click();
  await page.getByText('Leave a comment').click();
  await page.getByRole('textbox', { name: 'Write your response' }).fill('she waves at everybody');
  await button(page, 'Post').click();
  await expect(page.getByRole('article').filter({ hasText: 'she waves at everybody' })).toBeVisible();
  await button(page, 'back').click();
  await expect(tab(page, 'Comments')).toBeVisible();
  await expect(page.getByText('she waves at everybody')).toBeInViewport();
});

test.describe('on the narrowest phone', () => {
  test.use({ viewport: { width: 320, height: 640 } });
  for (const language of ['en', 'de', 'ka'])
    test(`texts on profiles are readable and not cut off in "${language}"`, async ({ page, backend }) => {
      const { controls } = backend;
      controls.person('ann').languages = [language];
      const cleo = controls.person('cleo');
      Object.assign(cleo, {
        fullName: '',
        username: 'otter_of_the_north_sea',
        likes: 98_765,
        views: 987_654,
      });
      await openAppAs(page, backend, 'ann', '/u/otter_of_the_north_sea');
      await expect(page.getByRole('heading', { name: 'otter_of_the_north_sea' })).toBeVisible();
      await expect(page.getByText('moon 0').first()).toBeVisible();
      for (const name of ['other', 'own']) {
        await expect.poll(() => page.evaluate(findLowContrastTexts), name).toEqual([]);
        expect(await page.evaluate(findClippedTexts, true), name).toEqual([]);
        await page.goto(`/u/ann`);
        await expect(page.getByRole('heading', { name: 'Ann Lindqvist' })).toBeVisible();
      }
    });
});
