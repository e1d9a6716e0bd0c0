import { gzipSync } from 'node:zlib';
import { startBackend } from '../backend/src/server.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import type { Measurement } from './tools/figures.ts';

/** Measures the code size of the design system: everything that its page loads in addition to the app's main script. */
export async function measure(): Promise<Measurement[]> {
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
    {
      what: 'all components with their libraries and samples, gzip',
      value: size / 1000,
      unit: 'KB',
      atMost: 120,
    },
  ];
}

const startsApp = (url: string) => /\/(index|__expo-metro-runtime)-\w+\.js$/.test(url);
