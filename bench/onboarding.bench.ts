import type { Page } from '@playwright/test';
import { someInterests } from '../backend/src/features/onboarding/sample/someInterests.ts';
import { startBackend } from '../backend/src/server.ts';
import { button } from '../e2e/fixtures.ts';
import { clickButton, openLandingPage, turnYearBack } from '../e2e/signingIn.ts';
import { signUpToGenderPage, openBirthday, fillInProfileSteps } from '../e2e/signingUp.ts';
import { webRoot } from '../tools/output.ts';
import { visit } from './tools/browser.ts';
import { type Measurement, median } from './tools/figures.ts';
import { longestTask } from './tools/longestTask.ts';
import { timeTap, watchPainted } from './tools/painted.ts';

const runs = 5;
const contacts = 5000;

/** Measures signing up, on a processor four times slower. */
export async function measure(): Promise<Measurement[]> {
  const backend = await startBackend({ webRoot, scenario: someInterests });
  const [waits, fling] = await visit(4, async ({ page, devTools }) => {
    await page.addInitScript(watchPainted);
    await openLandingPage(page, backend.url);
    await openBirthday(page);
    const { x, y } = (await page.getByRole('slider', { name: 'year' }).boundingBox())!;
    const longest = await longestTask(page, () =>
      devTools.send('Input.synthesizeScrollGesture', {
        x: x + 50,
        y: y + 60,
        yDistance: 3000,
        speed: 3000,
        gestureSourceType: 'mouse',
      }),
    );
    await page.reload();
    await openBirthday(page);
    await turnYearBack(page, 30);
    const times: number[] = [];
    for (let run = 0; run < runs; run++) {
      times.push(await timeNext(page));
      await clickButton(page, 'back');
    }
    return [times, longest] as const;
  });
  const typing = await visit(4, async ({ page }) => {
    const people = Array.from({ length: contacts }, (_, i) => ({
      fullName: `Friend ${i}`,
      phones: [`+1 202 555 ${1000 + i}`],
    }));
    await page.route('**/contacts', (route) => route.fulfill({ json: people }));
    await openLandingPage(page, backend.url);
    await signUpToGenderPage(page, backend);
    await fillInProfileSteps(page);
    await page.getByLabel('Username').fill('zed');
    await clickButton(page, 'Next');
    await clickButton(page, 'Done');
    const search = page.getByRole('textbox', { name: 'invite 2 friends' });
    await search.click();
    await page.getByText('Friend 1', { exact: true }).waitFor();
    await page.waitForTimeout(1000);
    return longestTask(page, async () => {
      await search.pressSequentially('friend 4999', { delay: 150 });
      await page.getByText('Friend 4999').waitFor();
    });
  });
  await backend.close();
  return [
    { what: 'from "Next" to the next step', value: median(waits), unit: 'ms', atMost: 100 },
    {
      what: 'flinging the wheel of birth years: longest task',
      value: fling,
      unit: 'ms',
      atMost: 50,
    },
    {
      what: 'typing to search 5,000 contacts: longest task',
      value: typing,
      unit: 'ms',
      atMost: 50,
    },
  ];
}

/** Times the step from the birthday to the phone number, which sends no request. */
async function timeNext(page: Page): Promise<number> {
  const time = await timeTap(button(page, 'Next'), 'input[type=tel]');
  await page.waitForTimeout(1000);
  return time;
}
