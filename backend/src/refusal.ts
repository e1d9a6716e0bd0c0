export type RefusalCode =
  | 'NotFound'
  | 'PermissionDenied'
  | 'InvalidArgument'
  | 'AlreadyExists'
  | 'FailedPrecondition'
  | 'Internal'
  | 'DeadlineExceeded'
  | 'Unauthenticated';

/** An error in the format that the app understands: it parses the code from the message. */
export class Refusal extends Error {
  readonly code: RefusalCode;

  constructor(code: RefusalCode, reason: string) {
    super(`rpc error: code = ${code} desc = ${reason}`);
    this.code = code;
  }
}

/** Returns the record, or throws a `NotFound` refusal if it is undefined. */
export function requireFound<Found>(record: Found | undefined, description: string): Found {
  if (record === undefined) throw new Refusal('NotFound', `no such ${description}`);
  return record;
}
