import type { Storage } from '../../tools/phone/types.ts';
import type { Phone } from '../../tools/phone/phone.ts';

/** Skips the welcome slides. */
export const afterFirstStart = (): Storage => ({
  secrets: new Map(),
  items: { welcomeScreenShown: 'true' },
});

/** Starts on the page with the sign-in methods. */
export async function agreeToTerms(phone: Phone) {
  const { x, y, height } = phone.boxOf(await phone.see(/^Agree to/));
  await phone.touch.tap(x - 22, y + height / 2);
}
