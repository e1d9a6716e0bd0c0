/** Why a verification code was refused. */
export type CodeRefusal = 'invalidCode' | 'expiredCode';

const refusals = new Map<string | undefined, CodeRefusal>([
  ['invalid-verification-code', 'invalidCode'],
  ['session-expired', 'expiredCode'],
  // A newer code was sent.
  ['invalid-verification-id', 'expiredCode'],
]);

/** Returns undefined if the Firebase error is not about the verification code. */
export const codeRefusal = (error: string | undefined) => refusals.get(error?.replace('auth/', ''));
