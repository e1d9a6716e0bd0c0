// Renders the pictures of the local GIF service in the tests' browser: node tools/samples/renderGifs.ts
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { mediaFolder } from '../../backend/src/media/findPicture.ts';
import { browserPath, chromiumArgs } from '../../e2e/chromium.ts';
import { gifDrawings } from './drawGif.ts';
import { joinWebp } from './joinWebp.ts';
import { renderSvg } from './renderSvg.ts';

const size = 240;
const frameCount = 16;

const browser = await chromium.launch({ executablePath: browserPath, args: chromiumArgs });
const page = await browser.newPage();
const folder = join(mediaFolder, 'gifs');
// With `recursive`, this also succeeds if the folder already exists.
mkdirSync(folder, { recursive: true });
for (const [name, draw] of Object.entries(gifDrawings)) {
  const frames: Buffer[] = [];
  // The drawings get their progress as a fraction: 0, 0.0625 and so on up to 0.9375, but not 1.
  // Each frame is awaited before the next, which keeps `frames` in playing order.
  for (let i = 0; i < frameCount; i += 1)
    frames.push(await renderSvg(page, draw(i / frameCount), size, size));
  // The frames were rendered at this same size, so a change to `size` reaches both the pictures
  // and the joined file.
  const bytes = joinWebp({ frames, width: size, height: size, frameDuration: 90 });
  writeFileSync(join(folder, `${name}.webp`), bytes);
  console.log(`${name}: ${Math.round(bytes.length / 1000)} KB`);
}
await browser.close();
