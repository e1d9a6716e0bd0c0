/**
 * Why an operation failed. `name` identifies the operation ("JoinCircleFailure"), `type` is the kind of failure that
 * callers can handle, and `cause` is the underlying error. `toString` is for logs; users see a `DisplayableFailure`.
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

/** Wraps any cause in a failure of type 'unknown': `mapFailure(result, failureOf('JoinCircleFailure'))`. */
export const failureOf =
  <Name extends string>(name: Name) =>
  (cause?: unknown) =>
    new OperationFailure<Name, never>(name, 'unknown', cause);
