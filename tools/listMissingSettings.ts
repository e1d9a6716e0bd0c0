// Lists the settings that a phone build for a release still lacks. The build continues without them.
import { readFileSync } from 'node:fs';

const file = readFileSync(new URL('../assets/app.env', import.meta.url), 'utf8');
const purposes = {
  AMPLITUDE_PROD_API_KEY: 'analytics',
  TENOR_API_KEY: 'GIF search',
  APPLE_STORE_ID: 'the link to updates in the App Store',
  DISCORD_CLIENT_ID: 'signing in with Discord',
  ROBLOX_CLIENT_ID: 'connecting Roblox accounts',
  GOOGLE_WEB_CLIENT_ID: 'signing in with Google',
  FEEDBACK_FORM_URL: 'the feedback form',
};
const isSet = (name: string) => new RegExp(`^${name}=(?!local|\\s*$).+`, 'm').test(file);
const missing = [
  ...Object.entries(purposes).filter(([name]) => !isSet(name)),
  ...Object.entries({
    EXPO_PUBLIC_BACKEND: 'the address of your back end, which the whole app needs',
    EXPO_PUBLIC_WEB_SITE: 'links to your web site',
  }).filter(([name]) => !process.env[name]),
];
if (missing.length > 0) {
  const lines = missing.map(([name, use]) => `  ${name.padEnd(24)} ${use}`);
  console.warn(
    `The build continues, but a release also needs these settings:\n${lines.join('\n')}\nSet those that start with EXPO_PUBLIC_ as environment variables, and the others in assets/app.env.\n`,
  );
}
