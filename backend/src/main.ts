import { formatPhoneNumber } from './phoneSignIn.ts';
import { stagingMembers } from './sample/stagingMembers.ts';
import { startBackend } from './server.ts';

/** The message to `npm start` once this process accepts requests. */
export interface ReadyMessage {
  url: string;
  /** A sample person's number to sign in with. */
  phoneNumber: string;
}

const { PORT, HOST, WEB_ROOT, APP_URL, STAGING } = process.env;
const backend = await startBackend({
  port: Number(PORT ?? 4000),
  host: HOST,
  webRoot: WEB_ROOT,
  appUrl: APP_URL,
  scenario: STAGING ? stagingMembers : undefined,
  onCodeSent: ({ phoneNumber, code }) =>
    console.log(`\n  SMS to ${formatPhoneNumber(phoneNumber)}: your code is ${code}\n`),
});
const [firstPerson] = backend.data.people.values();
const ready: ReadyMessage = { url: backend.url, phoneNumber: formatPhoneNumber(firstPerson!.phone) };
if (process.send) process.send(ready);
else console.log(`Back end: ${ready.url}\nPeople to sign in as, with their codes: ${ready.url}/people`);

// Exit together with the process that started this one, even if that process crashes.
process.on('disconnect', () => process.exit());
