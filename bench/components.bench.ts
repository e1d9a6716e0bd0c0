import { gzipSync } from 'node:zlib';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import type { Figure } from './tools/figures.ts';

/** How much code the design system is: all that its page loads after the script that starts the app. */
export async function measure(): Promise<Figure[]> {
  const backend = await startBackend({ webRoot });
  const size = await visit(1, async ({ page }) => {
    const scripts: Promise<Buffer>[] = [];
    page.on('response', (response) => {
      const isScript = response.request().resourceType() === 'script';
      if (isScript && !startsApp(response.url())) scripts.push(response.body());
    });
    await page.goto(`${backend.url}/components`);
    await page.getByRole('tab').first().waitFor();
    await page.waitForLoadState('networkidle');
    return gzipSync(Buffer.concat(await Promise.all(scripts))).length;
  });
  await backend.close();
  return [
    { what: 'every part, its libraries and the samples, gzip', value: size / 1000, unit: 'KB', atMost: 120 },
  ];
}

const startsApp = (url: string) => /\/(index|__expo-metro-runtime)-\w+\.js$/.test(url);
