import type { OperationFailure } from '../failure';
import { success, type Result } from '../result';
import { isAnswerLost } from './GraphQLFailure';
import { problemOf } from './problemOf';

/**
 * For every change whose answer can get lost: nobody knows then what the back end did, so before anything is told or sent
 * again `find` looks whether it is done. It answers what the change would have answered, or undefined. What lies in an
 * `OptimisticStore` is looked up by its wishes.
 */
export async function lookWhenLost<Failure, Value>(
  change: Promise<Result<Failure, Value>>,
  find: () => Promise<{ readonly value: Value } | undefined>,
): Promise<Result<Failure, Value>> {
  const answer = await change;
  if ('value' in answer || !isAnswerLost(answer.failure)) return answer;
  return (await find()) ?? answer;
}

/** For a change that nobody can look up, but that counts once however often it is sent. */
export const sendAgainWhenLost = <Failure, Value>(send: () => Promise<Result<Failure, Value>>) =>
  lookWhenLost(send(), async () => {
    const again = await send();
    return 'value' in again ? again : undefined;
  });

/** For what can be deleted by others too, or on another device: whoever finds it gone has what they wanted. */
export async function doneWhenGone<Failure extends OperationFailure>(
  deletion: Promise<Result<Failure, void>>,
): Promise<Result<Failure, void>> {
  const answer = await deletion;
  return 'failure' in answer && problemOf(answer.failure) === 'gone' ? success(undefined) : answer;
}
