import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

test.beforeEach(async ({ page }) => {
  await page.goto('/components/videos');
  await expect.poll(() => findPlayingVideos(page)).toEqual([1]);
});

/** Returns the indexes of the playing videos. */
async function findPlayingVideos(page: Page): Promise<number[]> {
  const readPositions = () =>
    page.locator('video').evaluateAll((all) => all.map((video) => (video as HTMLVideoElement).currentTime));
  const positionsBefore = await readPositions();
  await page.waitForTimeout(300);
  const positionsAfter = await readPositions();
  return positionsAfter.flatMap((position, i) => (position === positionsBefore[i] ? [] : [i]));
}

test('only one video plays at a time, pauses when out of view and then resumes where it stopped', async ({
  page,
}) => {
  await page.getByRole('button', { name: 'play', exact: true }).first().click();
  expect(await findPlayingVideos(page)).toEqual([0]);

  const video = page.locator('video').first();
  const getPosition = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  await page.getByText('PlayPauseButton, VideoStateIcon').scrollIntoViewIfNeeded();
  await expect.poll(() => findPlayingVideos(page)).not.toContain(0);
  const pausePosition = await getPosition();
  expect(pausePosition).toBeGreaterThan(0);
  await page.getByText('OmbrelVideoView with its controls').scrollIntoViewIfNeeded();
  await expect.poll(() => findPlayingVideos(page)).toEqual([0]);
  expect(await getPosition()).toBeGreaterThan(pausePosition);
  expect(await getPosition()).toBeLessThan(pausePosition + 2);
});

test('a video can be played, skipped through and shown full screen with the keyboard', async ({ page }) => {
  const positionSlider = page.getByRole('slider').first();
  await page.getByRole('button', { name: 'play', exact: true }).first().press('Enter');
  await expect.poll(() => findPlayingVideos(page)).toEqual([0]);
  await positionSlider.press('ArrowRight');
  await expect(positionSlider).toHaveAttribute('aria-valuetext', /0:0[567]/);

  const fullScreen = page.getByRole('button', { name: 'full screen', exact: true }).first();
  await fullScreen.press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog.locator('video')).toBeInViewport();
  await dialog.getByRole('button', { name: 'pause' }).press('Enter');
  expect(await findPlayingVideos(page)).toEqual([]);
  await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  await expect(fullScreen).toBeFocused();
});
