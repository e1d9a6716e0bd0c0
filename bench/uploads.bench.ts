import { truncateSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { findVideo } from '../backend/src/media/videos.ts';
import { type Backend, startBackend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { createTemporaryFolder } from '../tools/createTemporaryFolder.ts';
import { visit, type Visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { swipe } from './tools/swipe.ts';

const mebibytes = 100;
const runs = 3;
const swipes = 8;
/** Slow enough that the upload doesn't end before the swipes. */
const bytesPerSecond = 3_000_000;

/**
 * Measures posting the largest allowed video, and swiping through the feed during its upload, on a processor four times
 * slower.
 */
export async function measure(): Promise<Measurement[]> {
  const video = join(createTemporaryFolder(), 'film.mp4');
  writeFileSync(video, findVideo('harbour.mp4')!.bytes);
  truncateSync(video, mebibytes * 2 ** 20);
  const backend = await startBackend({ webRoot });
  try {
    const [idleTasks, busyTasks, bareTimes, postTimes] = [[], [], [], []] as number[][];
    for (let run = 0; run < runs; run += 1) {
      bareTimes!.push(await visit(4, ({ page }) => timeBareRequest(page, backend, video)));
      postTimes!.push(await visit(4, ({ page }) => timePost(page, backend, video)));
      idleTasks!.push(await visit(4, (visited) => swipeThrough(visited, backend)));
      busyTasks!.push(await visit(4, (visited) => swipeThrough(visited, backend, video)));
    }
    return [
      {
        what: `swiping through the feed while a video of ${mebibytes} MiB uploads: longest task`,
        value: median(busyTasks!),
        unit: 'ms',
        atMost: Math.max(50, median(idleTasks!) * 1.1),
        basis: 'without an upload + 10%, at least 50',
      },
      {
        what: 'swiping through the feed without an upload: longest task',
        value: median(idleTasks!),
        unit: 'ms',
      },
      {
        what: 'from the tap that posts the video to "uploaded"',
        value: median(postTimes!) / 1000,
        unit: 's',
        atMost: (1.2 * median(bareTimes!)) / 1000,
        basis: '1.2 × a bare request',
      },
    ];
  } finally {
    await backend.close();
  }
}

async function enter(page: Page, backend: Backend) {
  await openAppAs(page, backend, 'ann', backend.url);
  await page.getByTestId('post').first().waitFor();
  await page.waitForTimeout(3000);
}

/** Prepares the post, up to the tap that sends it. */
async function compose(page: Page, video: string) {
  await page.getByRole('button', { name: 'add a post' }).click();
  await page.getByRole('tab', { name: 'video', exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'gallery', exact: true }).click();
  await (await chooser).setFiles(video);
  await page.getByRole('button', { name: 'post', exact: true }).click();
  await page.getByText('My profile').waitFor();
  // Wait until the app has stored the video, which it keeps in case of a restart.
  await page.waitForTimeout(2000);
}

async function timePost(page: Page, backend: Backend, video: string): Promise<number> {
  await enter(page, backend);
  await compose(page, video);
  const startedAt = performance.now();
  await page.getByText('My profile').click();
  await page.getByText('uploaded').waitFor();
  return performance.now() - startedAt;
}

/** Times the same request with the same file on a page without the app. */
async function timeBareRequest(page: Page, backend: Backend, video: string): Promise<number> {
  await page.goto(`${backend.url}/remote-config`);
  await page.setContent('<input type="file">');
  await page.locator('input').setInputFiles(video);
  const { accessToken } = backend.controls.signIn('ann');
  return page.evaluate(async (token) => {
    const form = new FormData();
    const query = 'mutation($data: CreatePostInput!) { createPost(data: $data) { id } }';
    const data = { type: 'VIDEO', videoContent: { videoFile: null, text: '' } };
    form.append('operations', JSON.stringify({ query, variables: { data } }));
    form.append('map', JSON.stringify({ 0: ['variables.data.videoContent.videoFile'] }));
    form.append('0', document.querySelector('input')!.files![0]!);
    const startedAt = performance.now();
    const response = await fetch('/query', {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: form,
    });
    const { data: result } = (await response.json()) as { data?: object };
    if (!result) throw new Error('the bare request was refused');
    return performance.now() - startedAt;
  }, accessToken);
}

async function swipeThrough({ page, devTools }: Visit, backend: Backend, video?: string): Promise<number> {
  await enter(page, backend);
  if (video) {
    await compose(page, video);
    backend.controls.uploadBytesPerSecond = bytesPerSecond;
    await page.getByText('My profile').click();
    await page.getByText(/^\d+%$/).waitFor();
    // Wait until the composer has closed.
    await page.waitForTimeout(1500);
  }
  const longest = await longestTask(page, async () => {
    for (let i = 0; i < swipes; i += 1) {
      await swipe(devTools);
      await page.waitForTimeout(700);
    }
    if (video && !(await page.getByText(/^\d+%$/).isVisible()))
      throw new Error('The upload ended before the last swipe');
  });
  backend.controls.uploadBytesPerSecond = Infinity;
  return longest;
}
