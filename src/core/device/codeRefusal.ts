/** What is wrong with a code that somebody typed: its digits, or that it no longer counts. */
export type CodeRefusal = 'invalidCode' | 'expiredCode';

const refusals = new Map<string | undefined, CodeRefusal>([
  ['invalid-verification-code', 'invalidCode'],
  ['session-expired', 'expiredCode'],
  // A newer one was sent.
  ['invalid-verification-id', 'expiredCode'],
]);

/** By the errors of Firebase. Others say nothing about the code. */
export const codeRefusal = (error: string | undefined) => refusals.get(error?.replace('auth/', ''));
