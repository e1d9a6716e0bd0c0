import { redeemAuthorizationCode } from '../../data/outsideAccounts.ts';
import { createUid } from '../../phoneSignIn.ts';
import type { Services } from '../../services.ts';

/** Signs in with Apple or Google: the member with this e-mail address, or a new user without a phone number. */
export function signInWithAccount({ data, phoneSignIn }: Services, service: unknown, code: string) {
  const account =
    service === 'apple' || service === 'google' ? redeemAuthorizationCode(data, service, code) : undefined;
  if (!account) return { error: 'invalid-credential' };
  const member = data.people.values().find(({ email }) => email === account.name);
  return phoneSignIn.issueTokens(member?.firebaseUid ?? createUid(account.name), member?.phone);
}
