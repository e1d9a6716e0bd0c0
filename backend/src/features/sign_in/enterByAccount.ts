import { redeem } from '../../data/outsideAccounts.ts';
import { uidOfNumber } from '../../phoneSignIn.ts';
import type { Services } from '../../services.ts';

/** Who comes by Apple or Google is the member with that e-mail address, or somebody new without a number. */
export function enterByAccount({ data, phoneSignIn }: Services, service: unknown, code: string) {
  const account = service === 'apple' || service === 'google' ? redeem(data, service, code) : undefined;
  if (!account) return { error: 'invalid-credential' };
  const member = data.people.values().find(({ email }) => email === account.name);
  return phoneSignIn.enter(member?.firebaseUid ?? uidOfNumber(account.name), member?.phone);
}
