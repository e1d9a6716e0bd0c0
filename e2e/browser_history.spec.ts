import type { Page } from '@playwright/test';
import { someChats } from '../backend/src/features/chat/sample/someChats.ts';
import { button, expect, openAppAs, test } from './fixtures.ts';

test.use({ backendOptions: { scenario: someChats } });
test.beforeEach(async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  await expect(button(page, /^Comments/).first()).toBeVisible();
});

const tap = (name: string | RegExp) => (page: Page) =>
  button(page, name).filter({ visible: true }).first().click();
const tapTab = (name: string) => (page: Page) =>
  page.getByRole('tab', { name }).filter({ visible: true }).click();

/** What a user can do, and the title of the page that is then in front. */
const steps = {
  home: [tapTab('Home'), 'Ombrel'],
  discover: [tapTab('Discover'), 'Discover · Ombrel'],
  search: [tap('search'), 'search · Ombrel'],
  chats: [tapTab('Chat'), 'Chat · Ombrel'],
  directChats: [tapTab('Dms'), 'Chat · Ombrel'],
  composer: [tap('add a post'), 'camera · Ombrel'],
  post: [tap(/^Comments/), 'Post, @ben · Ombrel'],
  profile: [tap('ben'), 'Ben Osei · Ombrel'],
  followers: [tap(/Followers$/), 'followers · Ombrel'],
  chat: [tap(/^(Chat$|@ben)/), '@ben · Ombrel'],
  reload: [(page: Page) => page.reload(), /Ombrel$/],
} as const;
type Step = keyof typeof steps;

async function takeSteps(page: Page, names: Step[]) {
  for (const name of names) {
    const [act, title] = steps[name];
    await act(page);
    await expect(page).toHaveTitle(title);
  }
}

async function goBackTo(page: Page, names: Step[]) {
  for (const name of names) {
    await page.goBack();
    await expect(page).toHaveTitle(steps[name][1]);
  }
}

test.describe('the browser’s back button closes one page at a time after', () => {
  const cases: { taken: Step[]; back: Step[] }[] = [
    { taken: ['post', 'profile', 'followers', 'reload', 'chat'], back: ['profile', 'post', 'home'] },
    { taken: ['post', 'profile', 'reload', 'chat', 'discover'], back: ['home'] },
    { taken: ['composer', 'reload', 'chats'], back: ['home'] },
    { taken: ['discover', 'search', 'chats'], back: ['home'] },
    { taken: ['discover', 'search', 'home'], back: [] },
  ];
  for (const { taken, back } of cases)
    test(taken.join(', '), async ({ page }) => {
      await takeSteps(page, taken);
      await goBackTo(page, back);
      await page.goBack();
      await expect(page).toHaveURL('about:blank');
    });
});

test('the browser’s forward button reopens a chat above its tab, or above one selected since', async ({
  page,
}) => {
  await takeSteps(page, ['chats', 'directChats', 'chat']);
  await goBackTo(page, ['chats', 'home']);
  // Browsers offer several steps at once after a long press on the button.
  await page.evaluate(() => history.go(2));
  await expect(page).toHaveTitle(steps.chat[1]);
  await goBackTo(page, ['chats']);
  // The first tab, which is no longer in front, must not change the title back.
  await page.waitForTimeout(500);
  await expect(page).toHaveTitle(steps.chats[1]);
  await takeSteps(page, ['discover']);
  await page.goForward();
  await expect(page).toHaveTitle(steps.chat[1]);
  await goBackTo(page, ['discover', 'home']);
});

test('the browser’s back button closes a menu or sheet on the first page before it leaves the app', async ({
  page,
}) => {
  const menuItem = button(page, 'new circle');
  const sheet = page.getByRole('dialog');
  await button(page, 'menu').click();
  await expect(menuItem).toBeVisible();
  await page.goBack();
  await expect(menuItem).toBeHidden();
  await button(page, /^share/)
    .first()
    .click();
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a circle opened from the side menu can be reopened with the browser’s forward button', async ({
  page,
}) => {
  const menuItem = button(page, 'new circle').filter({ visible: true });
  const circleTitle = 'street food · Ombrel';
  await button(page, 'menu').click();
  await button(page, /street food$/)
    .last()
    .click();
  await expect(page).toHaveTitle(circleTitle);
  await page.goBack();
  await expect(menuItem).toBeVisible();
  await page.goBack();
  await expect(menuItem).toHaveCount(0);
  await page.goForward();
  await expect(page).toHaveTitle(circleTitle);
  await goBackTo(page, ['home']);
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('the browser’s back button closes a panel once its page is in front', async ({ page }) => {
  await takeSteps(page, ['chats', 'directChats', 'chat']);
  await button(page, 'attach a picture').click();
  const panel = page.getByRole('tab', { name: 'gallery' });
  await expect(panel).toBeVisible();
  await button(page, '@ben').filter({ visible: true }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'ben' }).first().click();
  await expect(page).toHaveTitle(steps.profile[1]);
  await goBackTo(page, ['chat']);
  await expect(panel).toBeVisible();
  await page.goBack();
  await expect(panel).toBeHidden();
  await expect(page).toHaveTitle(steps.chat[1]);
});
