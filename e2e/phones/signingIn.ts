import type { Storage } from '../../tools/phone/types.ts';
import type { Phone } from '../../tools/phone/phone.ts';

/** The storage of an app that was opened before, so that it skips the welcome slides. */
export const afterFirstStart = (): Storage => ({
  secrets: new Map(),
  items: { welcomeScreenShown: 'true' },
});

/** Ticks the terms checkbox on the page with the sign-in methods. */
export async function agreeToTerms(phone: Phone) {
  const { x, y, height } = phone.boxOf(await phone.waitFor(/^Agree to/));
  await phone.touch.tap(x - 22, y + height / 2);
}
