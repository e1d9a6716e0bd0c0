import type { Locator, Page } from '@playwright/test';
import { addCollection } from '../backend/src/features/collections/collections.ts';
import { addSampleCollection } from '../backend/src/features/collections/sample/addSampleCollection.ts';
import { someCollections } from '../backend/src/features/collections/sample/someCollections.ts';
import { addPosts, text } from '../backend/src/sample/posts.ts';
import type { Backend } from '../backend/src/server.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';
import { scrollTo } from './scrollTo.ts';
import { swipeForward } from './swipeForward.ts';

test.use({ backendOptions: { scenario: someCollections } });

const bookmark = (page: Page) => page.getByRole('switch', { name: /^save/ }).first();
/** Finds the tile of a collection in "Favorites". */
const collectionTile = (page: Page, title: string, count: number) =>
  button(page, `${title} ${count} ${count === 1 ? 'post' : 'posts'}`);

const favorites = (page: Page) => page.getByRole('tab', { name: 'Favorites' });

/** Opens "Favorites" through the side menu and the user's own profile. */
async function openFavorites(page: Page) {
  await button(page, 'menu').click();
  await button(page, /@ann/).click();
  await favorites(page).click();
}

async function openSoupCollection(page: Page, backend: Backend) {
  await openAppAs(page, backend, 'ann');
  await openFavorites(page);
  await collectionTile(page, 'soup research', 5).click();
  await expect(button(page, /^Post, /)).toHaveCount(5);
}

const unsavedPostPath = '/p/photo00002';

test('a member saves a post, moves it to a new collection and finds it in their favorites', async ({
  page,
  backend,
}) => {
  const ownerId = backend.controls.person('ann').id;
  // More collections than fit into the sheet.
  for (let i = 0; i < 12; i++) addCollection(backend.data, { ownerId, title: `number ${i}` });
  await openAppAs(page, backend, 'ann', unsavedPostPath);
  await bookmark(page).click();
  const notice = page.getByText('saved to general');
  await expect(notice).toBeVisible();
  // The notice stays visible longer than a toast.
  await page.waitForTimeout(2500);
  await notice.click();
  await expect(notice).toBeHidden();
  await button(page, 'create a new collection').click();
  await page.getByRole('textbox', { name: 'collection name' }).fill('towers');
  await button(page, 'create').last().click();
  const newCollection = page.getByRole('dialog').getByText('towers');
  const topOf = async (row: Locator) => (await row.boundingBox())?.y ?? 0;
  await expect(newCollection).toBeInViewport();
  expect(await topOf(newCollection)).toBeLessThan(await topOf(page.getByText('number 11')));
  await newCollection.click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await button(page, 'back').click();
  await openFavorites(page);
  await expect(collectionTile(page, 'towers', 1).locator('img')).toBeVisible();
  await page.reload();
  await openFavorites(page);
  await expect(collectionTile(page, 'towers', 1).locator('img')).toBeVisible();
  await expect(collectionTile(page, 'general', 6)).toBeVisible();
});

test('the notice about a saved post disappears after a while, or at once if the post is unsaved', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', unsavedPostPath);
  const notice = page.getByText('saved to general');
  await bookmark(page).click();
  await expect(notice).toBeVisible();
  await bookmark(page).click();
  await expect(notice).toBeHidden({ timeout: 1000 });
  await bookmark(page).click();
  await expect(notice).toBeVisible();
  await expect(notice).toBeHidden({ timeout: 7000 });
});

test('a double tap on "create" creates one collection, and a failed attempt keeps the name', async ({
  page,
  backend,
}) => {
  await openAppAs(page, backend, 'ann', unsavedPostPath);
  await bookmark(page).click();
  await page.getByText('saved to general').click();
  await button(page, 'create a new collection').click();
  const name = page.getByRole('textbox', { name: 'collection name' });
  await button(page, 'create').last().click();
  await expect(page.getByText('please give the collection a name')).toBeVisible();
  await button(page, 'okay').click();
  await name.fill('towers');
  backend.controls.planResponse('createCollection', { refuse: 'Internal' });
  await button(page, 'create').last().click();
  await button(page, 'okay').click();
  await expect(name).toHaveValue('towers');
  await name.press('Escape');
  await expect(name).toHaveCount(0);
  await button(page, 'create a new collection').click();
  await expect(name).toHaveValue('towers');

  const createRequest = backend.controls.planResponse('createCollection', { hold: true });
  await button(page, 'create').last().dblclick();
  await createRequest.arrived;
  // If the dialog is closed during the request, it still has the name when it is reopened.
  await name.press('Escape');
  await expect(name).toHaveCount(0);
  await button(page, 'create a new collection').click();
  await button(page, 'create').last().click();
  createRequest.release();
  await expect(name).toHaveCount(0);
  await expect(button(page, 'towers')).toHaveCount(1);
  await expect(page.getByRole('heading', { name: 'save to collection' })).toBeVisible();
  expect(backend.controls.requests.of('createCollection')).toHaveLength(3);
});

test('a post that is unsaved in the viewer leaves the collection below, but only once the viewer closes', async ({
  page,
  backend,
}) => {
  await openSoupCollection(page, backend);
  await button(page, /^Post, /)
    .first()
    .click();
  const saveSwitch = page.getByRole('switch', { name: /^save/ }).filter({ visible: true }).first();
  for (const isSaved of [true, false, true]) {
    await expect(saveSwitch).toBeChecked({ checked: isSaved });
    await saveSwitch.click();
  }
  await page.goBack();
  await expect(button(page, /^Post, /)).toHaveCount(4);
});

for (const [name, response, count] of [
  ['a post that is still being unsaved when the viewer closes leaves the collection below', {}, 4],
  [
    'a post stays in its collection if unsaving it fails after the viewer has closed',
    { refuse: 'Internal' },
    5,
  ],
] as const)
  test(name, async ({ page, backend }) => {
    await openSoupCollection(page, backend);
    const posts = button(page, /^Post, /);
    await posts.first().click();
    const saveRequest = backend.controls.planResponse('savePostStatus', { hold: true, ...response });
    await page.getByRole('switch', { name: /^save/ }).filter({ visible: true }).first().click();
    await saveRequest.arrived;
    await page.goBack();
    await expect(posts.first()).toBeInViewport();
    saveRequest.release();
    await expect(posts).toHaveCount(count);
  });

test('a post saved on the user’s own profile is counted in “Favorites” there', async ({ page, backend }) => {
  const content = text('hello from me');
  addPosts(backend.data, [{ shortId: 'annspost01', author: 'ann', minutesAgo: 1, content }]);
  await openAppAs(page, backend, 'ann');
  await openFavorites(page);
  await expect(collectionTile(page, 'general', 5)).toBeVisible();
  await page.getByRole('tab', { name: 'Posts' }).click();
  await page.getByRole('switch', { name: 'save, 0' }).filter({ visible: true }).last().click();
  await favorites(page).click();
  await expect(collectionTile(page, 'general', 6)).toBeVisible();
  await page.getByText('saved to general').click();
  await page.getByRole('dialog').getByText('soup research').click();
  await expect(collectionTile(page, 'soup research', 6)).toBeVisible();
});

test('posts deleted from a collection are no longer saved', async ({ page, backend }) => {
  await openSoupCollection(page, backend);
  await button(page, /^Post, /)
    .first()
    .click({ button: 'right' });
  const checkboxes = page.getByRole('checkbox');
  await expect(checkboxes.first()).toBeChecked();
  for (const index of [1, 2]) await checkboxes.nth(index).click();
  const deleteButton = button(page, 'delete selected (3)');

  backend.controls.planResponse('deletePostsFromCollection', { refuse: 'Internal' });
  await deleteButton.click();
  await page.getByRole('button', { name: 'delete', exact: true }).click();
  await button(page, 'okay').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
  await page.getByRole('button', { name: 'delete', exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(button(page, /^Post, /)).toHaveCount(2);
  await expect(deleteButton).toHaveCount(0);

  await button(page, 'back').last().click();
  await expect(collectionTile(page, 'soup research', 2)).toBeVisible();
  await expect(collectionTile(page, 'general', 2)).toBeVisible();
  await button(page, 'back').click();
  await page.keyboard.press('Escape');
  // The first post of the feed was one of the three, so it is no longer saved.
  await expect(bookmark(page)).not.toBeChecked();
});

test('deleting a collection keeps its posts saved', async ({ page, backend }) => {
  await openSoupCollection(page, backend);
  const deleteCollection = async () => {
    await button(page, 'more options').click();
    await button(page, 'delete collection').click();
    await button(page.getByRole('dialog', { name: 'delete collection' }), 'delete collection').click();
  };
  backend.controls.planResponse('deleteCollection', { refuse: 'Internal' });
  await deleteCollection();
  await button(page, 'okay').click();
  await button(page, 'cancel').click();
  await deleteCollection();
  await expect(favorites(page)).toBeVisible();
  await expect(collectionTile(page, 'soup research', 5)).toHaveCount(0);
  await collectionTile(page, 'general', 5).click();
  await expect(button(page, /^Post, /)).toHaveCount(5);
  await expect(button(page, 'more options')).toHaveCount(0);
});

test('closing the post viewer scrolls the collection to the last viewed post', async ({ page, backend }) => {
  const { data } = backend;
  const shortIds = Array.from({ length: 30 }, (_, i) => `numbered${10 + i}`);
  addPosts(
    data,
    shortIds.map((shortId, i) => ({ shortId, author: 'ben', minutesAgo: i, content: text(`post ${i}`) })),
  );
  addSampleCollection(data, {
    owner: 'ann',
    title: 'thirty',
    posts: () => shortIds.map((id) => data.posts.getByShortId(id)!),
  });
  await openAppAs(page, backend, 'ann');
  await openFavorites(page);
  await collectionTile(page, 'thirty', 30).click();
  await button(page, /^Post, /)
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeHidden();
  await swipeForward(page, 8);
  const visiblePosts = await page.getByText(/^post \d+$/).evaluateAll((texts) =>
    texts
      .filter((each) => {
        const { top, height } = each.getBoundingClientRect();
        return height > 0 && top > 0 && top < window.innerHeight;
      })
      .map((each) => each.textContent),
  );
  expect(visiblePosts).toHaveLength(1);
  await button(page, 'back').last().click();
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeVisible();
  await expect(page.getByText(visiblePosts[0]!, { exact: true })).toBeInViewport();
  await expect(page.getByText('post 29')).not.toBeInViewport();

  // The position is also restored after a tap while the list was still scrolling.
  const post = page.getByText('post 1', { exact: true });
  await scrollTo(post);
  // `force`, because the tile's button covers the text.
  await post.click({ force: true });
  await expect(page.getByRole('heading', { name: 'thirty' })).toBeHidden();
  await page.waitForTimeout(200);
  await page.goBack();
  await expect(post).toBeInViewport();
});
