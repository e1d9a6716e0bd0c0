// Builds the phone bundles as plain JavaScript in `dist/phone`.
//   node tools/phone/bundle.ts [--dev] [--gallery]
// --dev keeps React's warnings. --gallery builds the component gallery instead of the app.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { localServices } from '../localServices.ts';
import { outputFolder } from '../output.ts';
import type { Platform } from './types.ts';

const project = join(import.meta.dirname, '../..');
const expoCommand = join(project, 'node_modules/.bin/expo');

async function bundle(platform: Platform) {
  const folder = join(outputFolder, 'phone', platform);
  mkdirSync(folder, { recursive: true });
  const options = {
    platform,
    'entry-file': process.argv.includes('--gallery') ? 'tools/phone/componentGallery.tsx' : 'index.ts',
    dev: process.argv.includes('--dev'),
    minify: false,
    'max-workers': 3,
    'bundle-output': join(folder, 'app.js'),
    'assets-dest': join(folder, 'assets'),
  };
  const args = Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]);
  const env = {
    ...process.env,
    ...localServices,
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_BACKEND: 'http://backend.phone:4000',
    EXPO_PUBLIC_DEVELOPER_MENU: '1',
  };
  const expo = spawn(process.execPath, [expoCommand, 'export:embed', ...args], {
    cwd: project,
    env,
    stdio: 'inherit',
  });
  const [exitCode] = await once(expo, 'exit');
  if (exitCode !== 0) process.exitCode = 1;
}

await Promise.all([bundle('android'), bundle('ios')]);
