import { spacedNumber } from './phoneSignIn.ts';
import { stagingHands } from './sample/stagingHands.ts';
import { startBackend } from './server.ts';

/** What `npm start` is told once this process answers. */
export interface Ready {
  url: string;
  /** Somebody to sign in as. */
  phoneNumber: string;
}

const { PORT, HOST, WEB_ROOT, APP_URL, STAGING } = process.env;
const backend = await startBackend({
  port: Number(PORT ?? 4000),
  host: HOST,
  webRoot: WEB_ROOT,
  appUrl: APP_URL,
  scenario: STAGING ? stagingHands : undefined,
  onCodeSent: ({ phoneNumber, code }) =>
    console.log(`\n  SMS to ${spacedNumber(phoneNumber)}: your code is ${code}\n`),
});
const [somebody] = backend.data.people.values();
const ready: Ready = { url: backend.url, phoneNumber: spacedNumber(somebody!.phone) };
if (process.send) process.send(ready);
else console.log(`Back end: ${ready.url}\nPeople to sign in as, with their codes: ${ready.url}/people`);

// Started by another process it ends with it, however that one ends.
process.on('disconnect', () => process.exit());
