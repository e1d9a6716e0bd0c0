// Takes screenshots of a page on both phones, and prints the errors on it:
//   node tools/phone/look.ts /p/text000001 [username]
import { setTimeout as wait } from 'node:timers/promises';
import { enter } from './enter.ts';

const [path = '/', as = 'ann'] = process.argv.slice(2);
for (const platform of ['android', 'ios'] as const) {
  const { phone, picture } = await enter(platform, { as, link: `https://ombrel.example${path}` });
  await wait(3000);
  console.log(await picture(path.replaceAll('/', ' ').trim() || 'home'));
  for (const { level, text } of phone.problems) console.log(`  ${level}: ${text.slice(0, 600)}`);
  for (const text of phone.cutTexts()) console.log(`  cut off: ${text}`);
}
process.exit();
