import type { OperationFailure } from '../failure';
import { success, type Result } from '../result';
import { isOutcomeUnknown } from './GraphQLFailure';
import { problemOf } from './problemOf';

/**
 * Handles a lost response to a change. The outcome is then unknown, so `find` checks whether the change was made: it
 * returns the value that the response would have contained, or undefined. Use this for all changes that can be looked
 * up, except updates of an `OptimisticStore`, which check this themselves.
 */
export async function checkAfterLostResponse<Failure, Value>(
  change: Promise<Result<Failure, Value>>,
  find: () => Promise<{ readonly value: Value } | undefined>,
): Promise<Result<Failure, Value>> {
  const result = await change;
  if ('value' in result || !isOutcomeUnknown(result.failure)) return result;
  return (await find()) ?? result;
}

/**
 * Sends a change again if its response was lost. Only for changes that have no further effect when repeated, such as
 * joining a circle. A request id doesn't ensure that: not every back end knows request ids.
 */
export const retryAfterLostResponse = <Failure, Value>(send: () => Promise<Result<Failure, Value>>) =>
  checkAfterLostResponse(send(), async () => {
    const retry = await send();
    return 'value' in retry ? retry : undefined;
  });

/** Treats a deletion as successful if the item is already gone, deleted by another user or on another device. */
export async function ignoreAlreadyDeleted<Failure extends OperationFailure>(
  deletion: Promise<Result<Failure, void>>,
): Promise<Result<Failure, void>> {
  const result = await deletion;
  return 'failure' in result && problemOf(result.failure) === 'gone' ? success(undefined) : result;
}
