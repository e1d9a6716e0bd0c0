import { OperationFailure } from '../../../core/failure';

/** `left`: nobody waits for this sign-in any more, so there is nothing to tell. */
export type LogInFailure = OperationFailure<
  'LogInFailure',
  'invalidCode' | 'userNotFound' | 'usernameTaken' | 'left'
>;

export const logInFailure = (type: LogInFailure['type'], cause?: unknown): LogInFailure =>
  new OperationFailure('LogInFailure', type, cause);
