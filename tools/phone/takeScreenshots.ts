// Takes screenshots of a page on both phones, and prints the errors on it:
//   node tools/phone/takeScreenshots.ts /p/text000001 [username]
import { setTimeout as wait } from 'node:timers/promises';
import { startPhoneSession } from './startPhoneSession.ts';

const [path = '/', as = 'ann'] = process.argv.slice(2);
for (const platform of ['android', 'ios'] as const) {
  const { phone, takeScreenshot } = await startPhoneSession(platform, {
    as,
    link: `https://ombrel.example${path}`,
  });
  await wait(3000);
  console.log(await takeScreenshot(path.replaceAll('/', ' ').trim() || 'home'));
  for (const { level, text } of phone.problems) console.log(`  ${level}: ${text.slice(0, 600)}`);
  for (const text of phone.findClippedTexts()) console.log(`  cut off: ${text}`);
}
process.exit();
