import type { Locator } from '@playwright/test';
import { expect, test } from './fixtures';

test.beforeEach(({ page }) => page.goto('/components/posts'));

test('a poll vote shows the share of each answer and can be moved to the other one', async ({ page }) => {
  const poll = page.getByRole('radiogroup').first();
  const left = poll.getByRole('radio', { name: /^left/ });
  const right = poll.getByRole('radio', { name: /^right/ });
  await poll.scrollIntoViewIfNeeded();
  await expect(poll.getByText('tap left or right')).toBeInViewport({ ratio: 1 });
  await left.click();
  await expect(poll.getByText('tap left or right')).not.toBeInViewport();
  await expect(left).toHaveAccessibleName('left answer, 43%');
  await left.click({ force: true });
  await expect(left).toHaveAccessibleName('left answer, 43%');

  await right.press('Enter');
  await expect(right).toBeChecked();
  await expect(right).toHaveAccessibleName('right answer, 64%');
  await expect(left).not.toBeChecked();
});

test('a long text post is cut off above its "see more" button', async ({ page }) => {
  const button = page.getByTestId('long text').getByRole('button', { name: 'see more' });
  const text = page.getByTestId('long text').getByText(/^The best hours of the day/);
  const { y, height } = (await text.boundingBox())!;
  expect(y + height).toBeLessThanOrEqual((await button.boundingBox())!.y);
  await expect(page.getByTestId('short text').getByRole('button', { name: 'see more' })).toHaveCount(0);
});

test('a long text post shows no partly hidden line if the window is very low', async ({ page }) => {
  const slot = page.getByTestId('long text');
  const text = slot.getByText(/^The best hours of the day/);
  for (const height of [150, 130, 110, 90, 70]) {
    await slot.evaluate((element, to) => (element.style.height = `${to}px`), height);
    const visibleEnd = () =>
      text.evaluate((element) =>
        element.checkVisibility({ opacityProperty: true }) ? element.getBoundingClientRect().bottom : 0,
      );
    const { y } = (await slot.boundingBox())!;
    await expect.poll(visibleEnd, `${height}`).toBeLessThan(y + height - 8);
  }
});

test('a long text post has its "see more" button beside the text if the window is low', async ({ page }) => {
  const slot = page.getByTestId('long text');
  await slot.evaluate((element) => (element.style.height = '150px'));
  const boxOf = async (part: Locator) => (await part.boundingBox())!;
  const text = slot.getByText(/^The best hours of the day/);
  const distanceToButton = async () => {
    const { x, width } = await boxOf(text);
    return (await boxOf(slot.getByRole('button', { name: 'see more' }))).x - x - width;
  };
  await expect.poll(distanceToButton).toBeGreaterThan(0);
  expect((await boxOf(text)).height).toBeGreaterThan(40);
});

test('the shadow of a text isn’t cut off at the text’s edge', async ({ page }) => {
  const card = page.getByTestId('short text');
  for (const text of [card.getByText('Anna Bell'), card.getByText('Good night')]) {
    await text.scrollIntoViewIfNeeded();
    const { x, y, height } = (await text.boundingBox())!;
    const captureBesideText = () => page.screenshot({ clip: { x: x - 3, y, width: 3, height } });
    const screenshotWithShadow = await captureBesideText();
    await text.evaluate((element) => (element.style.textShadow = 'none'));
    expect((await captureBesideText()).equals(screenshotWithShadow)).toBe(false);
  }
});
