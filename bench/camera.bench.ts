import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas } from '@napi-rs/canvas';
import type { Page } from '@playwright/test';
import { startBackend, type Backend } from '../backend/src/server.ts';
import { openAppAs } from '../e2e/fixtures.ts';
import { webRoot } from '../tools/output.ts';
import { createTemporaryFolder } from '../tools/createTemporaryFolder.ts';
import { visit, type Visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { scroll } from './tools/scroll.ts';

const runs = 5;
const permissions = ['camera', 'microphone'];

/** Measures opening the camera, posting a photo and scrolling a long gallery, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot });
  const [appTimes, bareTimes, smallPhotoTasks, largePhotoTasks, galleryTasks]: number[][] = [
    [],
    [],
    [],
    [],
    [],
  ];
  const photos = [photoFile(40, 30), photoFile(4000, 3000)] as const;
  for (let run = 0; run < runs; run++) {
    appTimes!.push(await visit(4, ({ page }) => openCamera(page, backend)));
    bareTimes!.push(await visit(4, ({ page }) => openBareCamera(page, backend)));
  }
  for (let run = 0; run < 3; run++) {
    smallPhotoTasks!.push(await visit(4, ({ page }) => postPhoto(page, backend, photos[0])));
    largePhotoTasks!.push(await visit(4, ({ page }) => postPhoto(page, backend, photos[1])));
    galleryTasks!.push(await visit(4, (visited) => scrollGallery(visited, backend)));
  }
  await backend.close();
  return [
    {
      what: 'from the tap on "add" to the first camera frame',
      value: median(appTimes!),
      unit: 'ms',
      atMost: 400,
    },
    { what: 'the first camera frame on a page without the app', value: median(bareTimes!), unit: 'ms' },
    {
      what: 'posting a 12-megapixel photo with a watermark: longest task',
      value: median(largePhotoTasks!),
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'posting a tiny photo with a watermark: longest task',
      value: median(smallPhotoTasks!),
      unit: 'ms',
    },
    {
      what: 'scrolling steadily through a gallery of 5,000 pictures: longest task',
      value: median(galleryTasks!),
      unit: 'ms',
      atMost: 50,
    },
  ];
}

async function enter(page: Page, backend: Backend) {
  await page.context().grantPermissions(permissions, { origin: backend.url });
  await openAppAs(page, backend, 'ann', backend.url);
  await page.getByRole('tablist').waitFor();
  // Wait until the code of pages that are one tap away has loaded.
  await page.waitForTimeout(8000);
}

/** Opens the camera. Returns the milliseconds from the tap to the first video frame. */
async function openCamera(page: Page, backend: Backend): Promise<number> {
  await enter(page, backend);
  const firstFrame = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let tapped = 0;
        document.addEventListener('click', () => (tapped = performance.now()), { capture: true, once: true });
        const poll = setInterval(() => {
          const video = document.querySelector('video[aria-hidden]') as HTMLVideoElement | null;
          if (!video) return;
          clearInterval(poll);
          video.requestVideoFrameCallback((now) => resolve(now - tapped));
        }, 1);
      }),
  );
  await page.getByRole('button', { name: 'add a post' }).click();
  return firstFrame;
}

async function openBareCamera(page: Page, backend: Backend): Promise<number> {
  await page.context().grantPermissions(permissions, { origin: backend.url });
  await page.goto(`${backend.url}/people`);
  return page.evaluate(async () => {
    const start = performance.now();
    const video = document.createElement('video');
    document.body.append(video);
    video.srcObject = await navigator.mediaDevices.getUserMedia({ video: true });
    void video.play();
    return new Promise<number>((resolve) => video.requestVideoFrameCallback((now) => resolve(now - start)));
  });
}

/** Saves a photo to disk, because passing its bytes to the browser would add work to the measured page. */
function photoFile(width: number, height: number) {
  const path = join(createTemporaryFolder(), 'photo.jpg');
  writeFileSync(path, drawPhoto(width, height));
  return path;
}

/** Draws as many details as a real photo has, so that the file has several megabytes. */
function drawPhoto(width: number, height: number): Buffer {
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  for (let i = 0; i < 60_000; i++) {
    context.fillStyle = `hsl(${(i * 137) % 360} 60% ${30 + (i % 50)}%)`;
    context.fillRect((i * 7919) % width, (i * 6007) % height, 8 + (i % 40), 8 + (i % 30));
  }
  return canvas.toBuffer('image/jpeg', 90);
}

async function postPhoto(page: Page, backend: Backend, photo: string): Promise<number> {
  await enter(page, backend);
  const postCount = backend.data.posts.all.length;
  await page.getByRole('button', { name: 'add a post' }).click();
  await page.getByRole('button', { name: 'gallery' }).waitFor();
  await page.waitForTimeout(1000);
  return longestTask(page, async () => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'gallery' }).click();
    await (await chooser).setFiles(photo);
    await page.getByRole('button', { name: 'post', exact: true }).click();
    await page.getByText('My profile').click();
    while (backend.data.posts.all.length === postCount) await page.waitForTimeout(100);
    await page.waitForFunction(isSaved, undefined, { timeout: 60_000, polling: 500 });
  });
}

/** Runs in the page. Returns whether the photo with the watermark has been saved to the gallery. */
const isSaved = () =>
  new Promise<boolean>((resolve) => {
    const request = indexedDB.open('kept files');
    request.onsuccess = () => {
      const keys = request.result.transaction('files').objectStore('files').getAllKeys();
      keys.onsuccess = () => {
        request.result.close();
        resolve(keys.result.some((key) => JSON.stringify(key).includes('gallery')));
      };
    };
  });

async function scrollGallery({ page, devTools }: Visit, backend: Backend): Promise<number> {
  await page.route('**/gallery', async (route) => {
    const samples = (await (await route.fetch()).json()) as { url: string }[];
    const manySamples = Array.from({ length: 5000 }, (_, i) => {
      const sample = samples[i % samples.length]!;
      return { ...sample, url: `${sample.url}?${i}` };
    });
    await route.fulfill({ json: manySamples });
  });
  await openAppAs(page, backend, 'ann', `${backend.url}/chat/${backend.controls.chat('ann', 'ben').id}`);
  await page.getByRole('button', { name: 'attach a picture' }).click();
  await page
    .getByRole('button', { name: /^photo/ })
    .first()
    .waitFor();
  await page.waitForTimeout(1500);
  return longestTask(page, () => scroll(devTools, 1000, 5, 700));
}
