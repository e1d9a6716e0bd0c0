// Runs all checks that a change must pass. Unit tests run while the app is built for the browser and phone tests.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Runs a shell command. If it fails, no further step starts. With `quiet`, its output is shown only in that case. */
async function run(command: string, { quiet = false } = {}) {
  const step = spawn(command, { shell: true, stdio: ['ignore', quiet ? 'pipe' : 'inherit', 'inherit'] });
  const output = step.stdout?.toArray();
  const [status] = (await once(step, 'exit')) as [number | null];
  if (status === 0) return;
  for (const text of (await output) ?? []) process.stdout.write(text as Buffer);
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
