// All that must hold before a change lands. What needs no build is tested while the builds are made.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Ends the whole when a step fails; a quiet one shows what it printed only then. */
async function run(command: string, { quiet = false } = {}) {
  const step = spawn(command, { shell: true, stdio: ['ignore', quiet ? 'pipe' : 'inherit', 'inherit'] });
  const printed = step.stdout?.toArray();
  const [status] = (await once(step, 'exit')) as [number | null];
  if (status === 0) return;
  for (const text of (await printed) ?? []) process.stdout.write(text as Buffer);
  console.error(`\n"${command}" failed`);
  process.exitCode = 1;
}

async function build() {
  await run('npm run build -- --developer', { quiet: true });
  await run('node tools/phone/bundle.ts', { quiet: true });
}

const steps = [
  () => run('npm run check'),
  () => Promise.all([run('vitest run'), build()]),
  () => run('playwright test'),
];
for (const step of steps) if (!process.exitCode) await step();
