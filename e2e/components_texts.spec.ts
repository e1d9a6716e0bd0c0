import { expect, test } from './fixtures';

test('a long text is collapsed to three lines and can be expanded and collapsed by tap or key', async ({
  page,
}) => {
  await page.goto('/components/texts');
  const text = page.getByText('We met at').first();
  await expect(text).toHaveText(/^We met at .*\.\.\. see more$/s);
  const countLines = () =>
    text.evaluate((element) => element.clientHeight / parseFloat(getComputedStyle(element).lineHeight));
  await expect.poll(countLines).toBeCloseTo(3, 1);

  await text.getByRole('button', { name: 'see more' }).click();
  await expect(text).toHaveText(/in the dark\. see less$/);
  await expect.poll(countLines).toBeGreaterThan(4);
  await text.getByRole('button', { name: 'see less' }).press('Enter');
  await expect(text).toHaveText(/see more$/);

  await page.setViewportSize({ width: 360, height: 844 });
  await expect.poll(countLines).toBeCloseTo(3, 1);
});

test('opening a link in a collapsed text doesn’t expand the text', async ({ page }) => {
  await page.goto('/components/texts');
  const linkOpened = page.waitForEvent('console', (message) => message.text().startsWith('opens'));
  await page.getByText('We met at').first().getByRole('link').press('Enter');
  expect((await linkOpened).text()).toBe('opens https://ombrel.example/circles/night-owls');
  await expect(page.getByRole('button', { name: 'see less' })).toHaveCount(0);
});

test('the clear button empties a field and keeps the focus in it', async ({ page }) => {
  await page.goto('/components/people');
  const field = page.getByRole('textbox', { name: 'tag a friend or contact' });
  const clearButton = page.getByRole('button', { name: 'clear' });
  const clearByKeyboard = async () => {
    await page.keyboard.press('Tab');
    await expect(clearButton).toBeFocused();
    await page.keyboard.press('Enter');
  };
  for (const clear of [() => clearButton.click(), clearByKeyboard]) {
    await field.fill('ann');
    await clear();
    await expect(field).toHaveValue('');
    await expect(field).toBeFocused();
  }
});

test.describe('with a physical keyboard', () => {
  test.use({ hasTouch: false });

  test('Enter keeps the focus in a field', async ({ page }) => {
    await page.goto('/components/people');
    const field = page.getByRole('textbox', { name: 'tag a friend or contact' });
    await field.press('Enter');
    await page.keyboard.type('ann');
    await expect(field).toHaveValue('ann');
  });
});

test('Escape closes a menu and returns the focus to the button that opened it', async ({ page }) => {
  await page.goto('/components/people');
  const openButton = page.getByRole('button', { name: 'tag a friend' });
  await openButton.click();
  await expect(page.getByRole('button', { name: 'second' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'second' })).toHaveCount(0);
  await expect(openButton).toBeFocused();
});

test('a scroll that ends between two anchors snaps to the nearest one', async ({ page }) => {
  await page.goto('/components/layouts');
  const view = page.getByTestId('snapping');
  for (const [from, to] of [
    [60, 100],
    [30, 0],
    [150, 150],
  ] as const) {
    await view.evaluate((element, top) => (element.scrollTop = top), from);
    await expect.poll(() => view.evaluate((element) => element.scrollTop)).toBe(to);
  }
});
