// Measures the app in a real browser and writes the results to `docs/performance.md`. Runs all benchmarks, or only the
// given ones (`npm run bench start`).
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { browser } from './tools/browser.ts';
import { type Measurement, writeFigures } from './tools/figures.ts';

const suffix = '.bench.ts';
const parts = globSync(`*${suffix}`, { cwd: import.meta.dirname }).map((file) => basename(file, suffix));
const wanted = process.argv.slice(2);
const unknown = wanted.filter((part) => !parts.includes(part));
if (unknown.length > 0)
  throw new Error(`Unknown benchmark: ${unknown.join(', ')}. Available: ${parts.join(', ')}`);

for (const part of wanted.length > 0 ? wanted : parts.toSorted()) {
  const { measure } = (await import(`./${part}${suffix}`)) as { measure(): Promise<Measurement[]> };
  writeFigures(part, await measure());
}
await browser.close();
