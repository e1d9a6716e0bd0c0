// Performs random actions in the app, starting from each page, and reports errors. Prints each error once, with the
// last actions and a screenshot:
//   node tools/phone/wander.ts [android|ios] [--from Chat,Post] [--steps 40] [--seeds 1,2] [--size 320x568]
//     [--language de] [--hasty] [--jobs 3]
// With --steps 0, it only takes screenshots of the pages and reports the errors there.
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { parseArgs } from 'node:util';
import { starts } from './wandering/starts.ts';
import { type Fault, type Walk, walk } from './wandering/walk.ts';

/** The timeout of a walk. Each has its own process, so that a hang or crash doesn't affect the others. */
const longest = 300_000;

function readWalks() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      from: { type: 'string', default: Object.keys(starts).join() },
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
    (one) => positionals.length === 0 || positionals.includes(one),
  );
  const walks = values.seeds.split(',').flatMap((seed) =>
    values.from.split(',').flatMap((from) =>
      platforms.map((platform): Walk => {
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

async function wander() {
  const { walks, jobs } = readWalks();
  const counts = new Map<string, number>();
  function tell({ platform, from, seed, what, page, trail, picture }: Fault) {
    const key = `${platform} ${what.split('\n')[0]!.replaceAll(/\d+/g, '#')}`;
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    if (count > 1) return;
    console.log(
      `${platform}, started from ${from} with seed ${seed}, on page ${page} after ${trail.join(' > ') || 'no action'}`,
    );
    console.log(`    ${what}\n    ${picture}`);
  }
  await Promise.all(
    Array.from({ length: jobs }, async () => {
      for (let next = walks.shift(); next; next = walks.shift()) {
        const walker = fork(import.meta.filename, { timeout: longest });
        walker.on('message', tell);
        walker.send(next);
        const [code, signal] = (await once(walker, 'exit')) as [number | null, string | null];
        if (code !== 0)
          tell({
            ...next,
            what: `the process ended with ${code ?? signal}`,
            page: '',
            trail: [],
            picture: '',
          });
      }
    }),
  );
  for (const [key, count] of counts) if (count > 1) console.log(`${count} times: ${key.slice(0, 150)}`);
  console.log(counts.size > 0 ? `${counts.size} different errors` : 'No errors found');
  process.exitCode = counts.size > 0 ? 1 : 0;
}

if (process.send)
  process.once('message', (way: Walk) => {
    void walk(way, (fault) => process.send!(fault)).finally(() => process.exit());
  });
else await wander();
