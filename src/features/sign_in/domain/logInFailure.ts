import type { CodeRefusal } from '../../../core/device/codeRefusal';
import { OperationFailure } from '../../../core/failure';

/**
 * `canceled`: the user canceled the sign-in with another service. `aborted`: the user left this attempt or started
 * another one. Neither is shown as an error.
 */
export type LogInFailure = OperationFailure<
  'LogInFailure',
  CodeRefusal | 'userNotFound' | 'usernameTaken' | 'canceled' | 'aborted'
>;

export const logInFailure = (type: LogInFailure['type'], cause?: unknown): LogInFailure =>
  new OperationFailure('LogInFailure', type, cause);
