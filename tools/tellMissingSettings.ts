// Names what a release for phones still lacks. Nothing stops for it: each costs only what needs it.
import { readFileSync } from 'node:fs';

const file = readFileSync(new URL('../assets/app.env', import.meta.url), 'utf8');
const keys = {
  AMPLITUDE_PROD_API_KEY: 'analytics',
  TENOR_API_KEY: 'the search for GIFs',
  APPLE_STORE_ID: 'the way to the update on iPhones',
  DISCORD_CLIENT_ID: 'signing in with Discord',
  ROBLOX_CLIENT_ID: 'connecting accounts at Roblox',
  GOOGLE_WEB_CLIENT_ID: 'signing in with Google',
  FEEDBACK_FORM_URL: 'giving feedback',
};
/**
 * A setting counts only if its line has a value that isn't blank and doesn't start with "local".
 * So `TENOR_API_KEY=local-key` is reported as missing, and `TENOR_API_KEY=abc` isn't.
 */
const isThere = (name: string) => new RegExp(`^${name}=(?!local|\\s*$).+`, 'm').test(file);
/**
 * The names in `keys` are looked up in the file, the other two in the environment, where an empty
 * value also counts as missing.
 */
const missing = [
  ...Object.entries(keys).filter(([name]) => !isThere(name)),
  ...Object.entries({
    EXPO_PUBLIC_BACKEND: 'everything',
    EXPO_PUBLIC_WEB_SITE: 'links to the web site',
  }).filter(([name]) => !process.env[name]),
];
if (missing.length > 0) {
  const lines = missing.map(([name, use]) => `  ${name.padEnd(24)} for ${use}`);
  console.warn(`Missing for a release, in assets/app.env or the environment:\n${lines.join('\n')}\n`);
}
