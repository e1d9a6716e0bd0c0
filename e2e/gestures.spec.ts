import type { CDPSession, Page } from '@playwright/test';
import { expect, openAppAs, test } from './fixtures.ts';
import { openLandingPage, openNumberPage } from './signingIn.ts';

/** Drags a finger over the screen, which Playwright has no method for. */
async function drag(page: Page, from: { x: number; y: number }, distance: { x: number; y: number }) {
  const cdpSession: CDPSession = await page.context().newCDPSession(page);
  const sendTouch = (type: 'touchStart' | 'touchMove' | 'touchEnd', progress?: number) =>
    cdpSession.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        progress === undefined
          ? []
          : [{ x: from.x + distance.x * progress, y: from.y + distance.y * progress }],
    });
  await sendTouch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await sendTouch('touchMove', step / 10);
  await sendTouch('touchEnd');
}

test('a horizontal swipe over the tab bar opens the next tab', async ({ page, backend }) => {
  await openAppAs(page, backend, 'ann');
  const selectedTab = page.getByRole('tab', { selected: true });
  await expect(selectedTab).toHaveText('Home');
  await drag(page, { x: 300, y: 810 }, { x: -250, y: 0 });
  await expect(selectedTab).toHaveText('Discover');
  await drag(page, { x: 100, y: 810 }, { x: 0, y: -100 });
  await expect(selectedTab).toHaveText('Discover');
});

test('dragging a sheet down closes it, scrolling its content doesn’t', async ({ page }) => {
  await openLandingPage(page);
  await openNumberPage(page);
  await page.getByRole('button', { name: 'country code' }).click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Albania')).toBeInViewport();
  // Waits for the sheet, which ignores touches until it has slid in.
  await sheet.getByText('Albania').hover();

  await drag(page, { x: 200, y: 700 }, { x: 0, y: -400 });
  await expect(sheet.getByText('Albania')).not.toBeInViewport();
  await drag(page, { x: 200, y: 400 }, { x: 0, y: 150 });
  await expect(sheet).toBeVisible();
  await drag(page, { x: 200, y: 110 }, { x: 0, y: 300 });
  await expect(sheet).toHaveCount(0);
});
