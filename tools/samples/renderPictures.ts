// Renders the sample pictures in the tests' browser: node tools/samples/renderPictures.ts
// As SVG, they would slow down the feed, because each phone would have to render them itself.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { browserPath, chromiumArgs } from '../../e2e/chromium.ts';
import { startBackend } from '../../backend/src/server.ts';
import { drawFace } from './drawFace.ts';
import { drawPicture, drawVideoFrame } from './drawPicture.ts';
import { formats, mediaFolder, renderedFolder } from '../../backend/src/media/findPicture.ts';
import { renderSvg } from './renderSvg.ts';
import { subjects } from '../../backend/src/media/subjects.ts';
import { videoNames, videoSize } from '../../backend/src/media/videos.ts';

/**
 * For each format, variants of a picture are drawn until together they have this many bytes, but at least one. So the
 * simpler a drawing, the more variants it has.
 */
const variantBytes = { portrait: 60_000, square: 24_000, wide: 24_000, tall: 0, panorama: 0 };
const maxVariants = 12;

const browser = await chromium.launch({ executablePath: browserPath, args: chromiumArgs });
const page = await browser.newPage();

const render = (svg: string, width: number, height: number) => renderSvg(page, svg, width, height);

let totalBytes = 0;
function save(folder: string, name: string, bytes: Buffer) {
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, `${name}.webp`), bytes);
  totalBytes += bytes.length;
}

rmSync(renderedFolder, { recursive: true, force: true });
for (const subject of subjects)
  for (const [format, { width, height }] of Object.entries(formats)) {
    let remainingBytes = variantBytes[format as keyof typeof formats];
    for (let i = 1; i === 1 || (remainingBytes > 0 && i <= maxVariants); i++) {
      // Draw at a larger size than saved, because the width of the lines is chosen for a full screen.
      const svg = drawPicture(subject, `${format} ${i}`, width * 1.5, height * 1.5);
      const bytes = await render(svg, width, height);
      remainingBytes -= bytes.length;
      save(join(renderedFolder, subject), `${format}-${i}`, bytes);
    }
  }

const backend = await startBackend();
for (const { profileImage } of backend.data.people.values()) {
  const faceName = /faces\/([\w-]+)/.exec(profileImage)![1]!;
  save(join(renderedFolder, 'faces'), faceName, await render(drawFace(faceName), 256, 256));
}
await backend.close();

const { width, height } = videoSize;
for (const name of videoNames)
  save(join(mediaFolder, 'videos'), name, await render(drawVideoFrame(name, 0), width, height));
await browser.close();
console.log(`${Math.round(totalBytes / 1000)} KB`);
