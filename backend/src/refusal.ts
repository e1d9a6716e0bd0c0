export type RefusalCode =
  | 'NotFound'
  | 'PermissionDenied'
  | 'InvalidArgument'
  | 'AlreadyExists'
  | 'FailedPrecondition'
  | 'Internal'
  | 'DeadlineExceeded'
  | 'Unauthenticated';

/** An answer of "no" that the app understands: it reads the code out of the message. */
export class Refusal extends Error {
  readonly code: RefusalCode;

  constructor(code: RefusalCode, why: string) {
    super(`rpc error: code = ${code} desc = ${why}`);
    this.code = code;
  }
}

/** Refuses to go on without a record that was asked for. */
export function found<Found>(record: Found | undefined, what: string): Found {
  if (record === undefined) throw new Refusal('NotFound', `no such ${what}`);
  return record;
}
