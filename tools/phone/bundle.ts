// Makes the bundles that phones get, as plain JavaScript, in `dist/phone`.
//   node tools/phone/bundle.ts [--dev] [--parts]
// --dev keeps React's own warnings, --parts takes the page with all parts of the design system instead of the app.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { output } from '../output.ts';
import type { Platform } from './types.ts';

const project = join(import.meta.dirname, '../..');
const expoCommand = join(project, 'node_modules/.bin/expo');

async function bundle(platform: Platform) {
  const folder = join(output, 'phone', platform);
  mkdirSync(folder, { recursive: true });
  const options = {
    platform,
    'entry-file': process.argv.includes('--parts') ? 'tools/phone/parts.tsx' : 'index.ts',
    dev: process.argv.includes('--dev'),
    minify: false,
    'max-workers': 3,
    'bundle-output': join(folder, 'app.js'),
    'assets-dest': join(folder, 'assets'),
  };
  const words = Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]);
  const env = {
    ...process.env,
    EXPO_NO_TELEMETRY: '1',
    EXPO_PUBLIC_BACKEND: 'http://backend.phone:4000',
    EXPO_PUBLIC_DEVELOPER_MENU: '1',
    EXPO_PUBLIC_ANALYTICS_URL: 'http://backend.phone:4000/2/httpapi',
    EXPO_PUBLIC_GIF_SERVICE_URL: 'http://backend.phone:4000/gifs',
    EXPO_PUBLIC_DISCORD_URL: 'http://backend.phone:4000/outside/discord',
    EXPO_PUBLIC_ROBLOX_URL: 'http://backend.phone:4000/outside/roblox',
    EXPO_PUBLIC_CAPTCHA_URL: 'http://backend.phone:4000/captcha',
    EXPO_PUBLIC_FEEDBACK_FORM_URL: 'http://backend.phone:4000/outside/feedback',
  };
  const expo = spawn(process.execPath, [expoCommand, 'export:embed', ...words], {
    cwd: project,
    env,
    stdio: 'inherit',
  });
  const [status] = await once(expo, 'exit');
  if (status !== 0) process.exitCode = 1;
}

await Promise.all([bundle('android'), bundle('ios')]);
