import type { CodeRefusal } from '../../../core/device/codeRefusal';
import { OperationFailure } from '../../../core/failure';

/** `canceled`: by the user. `left`: the user has left this sign-in attempt. Neither is shown as an error. */
export type LogInFailure = OperationFailure<
  'LogInFailure',
  CodeRefusal | 'userNotFound' | 'usernameTaken' | 'canceled' | 'left'
>;

export const logInFailure = (type: LogInFailure['type'], cause?: unknown): LogInFailure =>
  new OperationFailure('LogInFailure', type, cause);
