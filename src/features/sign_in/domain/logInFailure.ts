import type { CodeRefusal } from '../../../core/device/codeRefusal';
import { OperationFailure } from '../../../core/failure';

/** `canceled` by the person, `left`: nobody waits for this sign-in any more. Of both there is nothing to tell. */
export type LogInFailure = OperationFailure<
  'LogInFailure',
  CodeRefusal | 'userNotFound' | 'usernameTaken' | 'canceled' | 'left'
>;

export const logInFailure = (type: LogInFailure['type'], cause?: unknown): LogInFailure =>
  new OperationFailure('LogInFailure', type, cause);
