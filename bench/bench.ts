// Measures the app in a real browser and writes the results to `docs/performance.md`. Runs all benchmarks, or only the
// given ones (`npm run bench start`).
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { browser } from './tools/browser.ts';
import { type Measurement, writeFigures } from './tools/figures.ts';

const suffix = '.bench.ts';
const benchmarks = globSync(`*${suffix}`, { cwd: import.meta.dirname }).map((file) => basename(file, suffix));
const chosen = process.argv.slice(2);
const unknown = chosen.filter((part) => !benchmarks.includes(part));
if (unknown.length > 0)
  throw new Error(`Unknown benchmark: ${unknown.join(', ')}. Available: ${benchmarks.join(', ')}`);

for (const benchmark of chosen.length > 0 ? chosen : benchmarks.toSorted()) {
  const { measure } = (await import(`./${benchmark}${suffix}`)) as { measure(): Promise<Measurement[]> };
  writeFigures(benchmark, await measure());
}
await browser.close();
