import type { Locator, Page } from '@playwright/test';
import { addCollection } from '../backend/src/features/collections/collections.ts';
import { collect } from '../backend/src/features/collections/sample/collect.ts';
import { someCollections } from '../backend/src/features/collections/sample/someCollections.ts';
import { addPosts, text } from '../backend/src/sample/posts.ts';
import type { Backend } from '../backend/src/server.ts';
import { button, enterAs, expect, test } from './fixtures.ts';
import { scrollTo } from './scrollTo.ts';
import { swipeOn } from './swipeOn.ts';

test.use({ backendOptions: { scenario: someCollections } });

const bookmark = (page: Page) => page.getByRole('switch', { name: /^save/ }).first();
/** A collection in "Favorites". */
const tile = (page: Page, title: string, count: number) =>
  button(page, `${title} ${count} ${count === 1 ? 'post' : 'posts'}`);

const favorites = (page: Page) => page.getByRole('tab', { name: 'Favorites' });

/** Opens one's own profile by one's name in the side menu. */
async function openFavorites(page: Page) {
  await button(page, 'menu').click();
  await button(page, /@ann/).click();
  await favorites(page).click();
}

async function openSoup(page: Page, backend: Backend) {
  await enterAs(page, backend, 'ann');
  await openFavorites(page);
  await tile(page, 'soup research', 5).click();
  await expect(button(page, /^Post, /)).toHaveCount(5);
}

const unsavedPost = '/p/photo00002';

test('a saved post goes into a collection made for it, which its owner finds again', async ({
  page,
  backend,
}) => {
  const ownerId = backend.controls.person('ann').id;
  // More than the sheet has room for.
  for (let i = 0; i < 12; i++) addCollection(backend.data, { ownerId, title: `number ${i}` });
  await enterAs(page, backend, 'ann', unsavedPost);
  await bookmark(page).click();
  const notice = page.getByText('saved to general');
  await expect(notice).toBeVisible();
  // Longer than a toast.
  await page.waitForTimeout(2500);
  await notice.click();
  await expect(notice).toBeHidden();
  await button(page, 'create a new collection').click();
  await page.getByRole('textbox', { name: 'collection name' }).fill('towers');
  await button(page, 'create').last().click();
  const made = page.getByRole('dialog').getByText('towers');
  const top = async (row: Locator) => (await row.boundingBox())?.y ?? 0;
  await expect(made).toBeInViewport();
  expect(await top(made)).toBeLessThan(await top(page.getByText('number 11')));
  await made.click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await button(page, 'back').click();
  await openFavorites(page);
  await expect(tile(page, 'towers', 1).locator('img')).toBeVisible();
  await page.reload();
  await openFavorites(page);
  await expect(tile(page, 'towers', 1).locator('img')).toBeVisible();
  await expect(tile(page, 'general', 6)).toBeVisible();
});

test('the notice goes by itself, and with the bookmark', async ({ page, backend }) => {
  await enterAs(page, backend, 'ann', unsavedPost);
  const notice = page.getByText('saved to general');
  await bookmark(page).click();
  await expect(notice).toBeVisible();
  await bookmark(page).click();
  await expect(notice).toBeHidden({ timeout: 1000 });
  await bookmark(page).click();
  await expect(notice).toBeVisible();
  await expect(notice).toBeHidden({ timeout: 7000 });
});

test('quick taps on "create" make one collection, and a refused one keeps its name', async ({
  page,
  backend,
}) => {
  await enterAs(page, backend, 'ann', unsavedPost);
  await bookmark(page).click();
  await page.getByText('saved to general').click();
  await button(page, 'create a new collection').click();
  const name = page.getByRole('textbox', { name: 'collection name' });
  await button(page, 'create').last().click();
  await expect(page.getByText('please give the collection a name')).toBeVisible();
  await button(page, 'okay').click();
  await name.fill('towers');
  backend.controls.next('createCollection', { refuse: 'Internal' });
  await button(page, 'create').last().click();
  await button(page, 'okay').click();
  await expect(name).toHaveValue('towers');
  await name.press('Escape');
  await expect(name).toHaveCount(0);
  await button(page, 'create a new collection').click();
  await expect(name).toHaveValue('towers');

  const creating = backend.controls.next('createCollection', { hold: true });
  await button(page, 'create').last().dblclick();
  await creating.arrived;
  // Whoever leaves meanwhile finds the name again.
  await name.press('Escape');
  await expect(name).toHaveCount(0);
  await button(page, 'create a new collection').click();
  await button(page, 'create').last().click();
  creating.release();
  await expect(name).toHaveCount(0);
  await expect(button(page, 'towers')).toHaveCount(1);
  await expect(page.getByRole('heading', { name: 'save to collection' })).toBeVisible();
  expect(backend.controls.requests.of('createCollection')).toHaveLength(3);
});

test('chosen posts leave their collection, and are no longer saved', async ({ page, backend }) => {
  await openSoup(page, backend);
  await button(page, /^Post, /)
    .first()
    .click({ button: 'right' });
  const boxes = page.getByRole('checkbox');
  await expect(boxes.first()).toBeChecked();
  for (const place of [1, 2]) await boxes.nth(place).click();
  const remove = button(page, 'delete selected (3)');

  backend.controls.next('deletePostsFromCollection', { refuse: 'Internal' });
  await remove.click();
  await page.getByRole('button', { name: 'delete', exact: true }).click();
  await button(page, 'okay').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
  await page.getByRole('button', { name: 'delete', exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(button(page, /^Post, /)).toHaveCount(2);
  await expect(remove).toHaveCount(0);

  await button(page, 'back').last().click();
  await expect(tile(page, 'soup research', 2)).toBeVisible();
  await expect(tile(page, 'general', 2)).toBeVisible();
  await button(page, 'back').click();
  await page.keyboard.press('Escape');
  // The newest post was among them.
  await expect(bookmark(page)).not.toBeChecked();
});

test('a deleted collection is gone, and its posts are still saved', async ({ page, backend }) => {
  await openSoup(page, backend);
  const remove = async () => {
    await button(page, 'more options').click();
    await button(page, 'delete collection').click();
    await button(page, 'delete collection').click();
  };
  backend.controls.next('deleteCollection', { refuse: 'Internal' });
  await remove();
  await button(page, 'okay').click();
  await button(page, 'cancel').click();
  await remove();
  await expect(favorites(page)).toBeVisible();
  await expect(tile(page, 'soup research', 5)).toHaveCount(0);
  await tile(page, 'general', 5).click();
  await expect(button(page, /^Post, /)).toHaveCount(5);
  await expect(button(page, 'more options')).toHaveCount(0);
});

test('the grid stands where the viewer was left', async ({ page, backend }) => {
  const { data } = backend;
  const shortIds = Array.from({ length: 30 }, (_, i) => `numbered${10 + i}`);
  addPosts(
    data,
    shortIds.map((shortId, i) => ({ shortId, author: 'ben', minutesAgo: i, content: text(`post ${i}`) })),
  );
  collect(data, { owner: 'ann', title: 'thirty', posts: () => shortIds.map((id) => data.posts.ofLink(id)!) });
  await enterAs(page, backend, 'ann');
  await openFavorites(page);
  await tile(page, 'thirty', 30).click();
  await button(page, /^Post, /)
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeHidden();
  await swipeOn(page, 8);
  const seen = await page.getByText(/^post \d+$/).evaluateAll((texts) =>
    texts
      .filter((each) => {
        const { top, height } = each.getBoundingClientRect();
        return height > 0 && top > 0 && top < window.innerHeight;
      })
      .map((each) => each.textContent),
  );
  expect(seen).toHaveLength(1);
  await button(page, 'back').last().click();
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeVisible();
  await expect(page.getByText(seen[0]!, { exact: true })).toBeInViewport();
  await expect(page.getByText('post 29')).not.toBeInViewport();

  // Whoever taps while the list still moves finds its rows again as well.
  const last = page.getByText('post 1', { exact: true });
  await scrollTo(last);
  // The button of its tile lies over the text.
  await last.click({ force: true });
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeHidden();
  await page.waitForTimeout(200);
  await page.goBack();
  await expect(last).toBeInViewport();
});
