import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

test.beforeEach(async ({ page }) => {
  await page.goto('/components/videos');
  await expect.poll(() => playing(page)).toEqual([1]);
});

/** Returns the indexes of the playing videos. */
async function playing(page: Page): Promise<number[]> {
  const positions = () =>
    page.locator('video').evaluateAll((all) => all.map((video) => (video as HTMLVideoElement).currentTime));
  const before = await positions();
  await page.waitForTimeout(300);
  const after = await positions();
  return after.flatMap((position, i) => (position === before[i] ? [] : [i]));
}

test('only one video plays at a time, pauses when out of view and then resumes where it stopped', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'play', exact: true }).first().click();
  expect(await playing(page)).toEqual([0]);

  const video = page.locator('video').first();
  const position = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  await page.getByText('PlayPauseButton, VideoStateIcon').scrollIntoViewIfNeeded();
  await expect.poll(() => playing(page)).not.toContain(0);
  const left = await position();
  expect(left).toBeGreaterThan(0);
  await page.getByText('OmbrelVideoView with its controls').scrollIntoViewIfNeeded();
  await expect.poll(() => playing(page)).toEqual([0]);
  expect(await position()).toBeGreaterThan(left);
  expect(await position()).toBeLessThan(left + 2);
});

test('a video can be played, skipped through and shown full screen with the keyboard', async ({ page }) => {
  const position = page.getByRole('slider').first();
  await page.getByRole('button', { name: 'play', exact: true }).first().press('Enter');
  await expect.poll(() => playing(page)).toEqual([0]);
  await position.press('ArrowRight');
  await expect(position).toHaveAttribute('aria-valuetext', /0:0[567]/);

  const fullScreen = page.getByRole('button', { name: 'full screen', exact: true }).first();
  await fullScreen.press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog.locator('video')).toBeInViewport();
  await dialog.getByRole('button', { name: 'pause' }).press('Enter');
  expect(await playing(page)).toEqual([]);
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await expect(fullScreen).toBeFocused();
});
