import type { Storage } from '../../tools/phone/types.ts';
import type { Phone } from '../../tools/phone/phone.ts';

/** What a phone keeps once somebody has seen the slides. */
export const afterFirstStart = (): Storage => ({
  secrets: new Map(),
  items: { welcomeScreenShown: 'true' },
});

/** On the page with the ways to sign in. */
export async function agreeToTerms(phone: Phone) {
  const { x, y, height } = phone.boxOf(await phone.see(/^Agree to/));
  await phone.touch.tap(x - 22, y + height / 2);
}
