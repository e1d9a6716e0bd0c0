// Performs random actions in the app, starting from each page, and reports errors. Prints each error once, with the
// last actions and a screenshot:
//   node tools/phone/randomWalks.ts [android|ios] [--from Chat,Post] [--steps 40] [--seeds 1,2] [--size 320x568]
//     [--language de] [--hasty] [--jobs 3]
// With --steps 0, it only takes screenshots of the pages and reports the errors there.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { parseArgs } from 'node:util';
import { startPages } from './random_walks/startPages.ts';
import { type WalkError, type WalkOptions, walkRandomly } from './random_walks/walkRandomly.ts';

/** In milliseconds. Each walk has its own process, so that a hang or crash doesn't affect the others. */
const walkTimeout = 300_000;

function readWalks() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      from: { type: 'string', default: Object.keys(startPages).join() },
      steps: { type: 'string', default: '40' },
      seeds: { type: 'string', default: '1' },
      size: { type: 'string', default: '390x844' },
      language: { type: 'string', default: 'en-US' },
      hasty: { type: 'boolean', default: false },
      jobs: { type: 'string', default: '3' },
    },
  });
  const [width = 0, height = 0] = values.size.split('x').map(Number);
  const platforms = (['android', 'ios'] as const).filter(
    (platform) => positionals.length === 0 || positionals.includes(platform),
  );
  const walks = values.seeds.split(',').flatMap((seed) =>
    values.from.split(',').flatMap((from) =>
      platforms.map((platform): WalkOptions => {
        const { language, hasty: isHasty } = values;
        return {
          platform,
          from,
          seed: +seed,
          steps: +values.steps,
          size: { width, height },
          language,
          isHasty,
        };
      }),
    ),
  );
  return { walks, jobs: Number(values.jobs) };
}

async function runWalks() {
  const { walks, jobs } = readWalks();
  const counts = new Map<string, number>();
  function printError({ platform, from, seed, message, page, actions, screenshot }: WalkError) {
    const key = `${platform} ${message.split('\n')[0]!.replaceAll(/\d+/g, '#')}`;
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    if (count > 1) return;
    console.log(
      `${platform}, started from ${from} with seed ${seed}, on page ${page} after ${actions.join(' > ') || 'no action'}`,
    );
    console.log(`    ${message}\n    ${screenshot}`);
  }
  await Promise.all(
    Array.from({ length: jobs }, async () => {
      for (let walk = walks.shift(); walk; walk = walks.shift()) {
        const child = fork(import.meta.filename, { timeout: walkTimeout });
        child.on('message', printError);
        child.send(walk);
        const [code, signal] = (await once(child, 'exit')) as [number | null, string | null];
        if (code !== 0)
          printError({
            ...walk,
            message: `the process ended with ${code ?? signal}`,
            page: '',
            actions: [],
            screenshot: '',
          });
      }
    }),
  );
  for (const [key, count] of counts) if (count > 1) console.log(`${count} times: ${key.slice(0, 150)}`);
  console.log(counts.size > 0 ? `${counts.size} different errors` : 'No errors found');
  process.exitCode = counts.size > 0 ? 1 : 0;
}

if (process.send)
  process.once('message', (options: WalkOptions) => {
    void walkRandomly(options, (error) => process.send!(error)).finally(() => process.exit());
  });
else await runWalks();
