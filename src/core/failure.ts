/**
 * Why an operation failed, as a plain value. `name` is the operation's own ("JoinCircleFailure"), `type` the kinds that
 * its callers tell apart, `cause` what lies below. It prints for logs only; people read a `DisplayableFailure`.
 */
export class OperationFailure<Name extends string = string, Type extends string = string> {
  readonly name: Name;
  readonly type: Type | 'unknown';
  readonly cause: unknown;

  constructor(name: Name, type: Type | 'unknown' = 'unknown', cause: unknown = null) {
    this.name = name;
    this.type = type;
    this.cause = cause;
  }

  toString() {
    return `${this.name}{type: ${this.name}Type.${this.type}, cause: ${String(this.cause)}}`;
  }
}

/** Makes the operation's failure of type unknown: `mapFailure(answer, failureOf('JoinCircleFailure'))`. */
export const failureOf =
  <Name extends string>(name: Name) =>
  (cause?: unknown) =>
    new OperationFailure<Name, never>(name, 'unknown', cause);
