import { declareState } from '../data/declareState.ts';
import type { Context } from './Context.ts';

/** Results by viewer id and request id. */
const results = declareState(() => new Map<string, Promise<unknown>>());

/** Makes a mutation idempotent: a retry with the same request id returns the first result instead of running again. */
export function runIdempotently<Result>(context: Context, run: () => Promise<Result>): Promise<Result> {
  const { data, requestId, viewer } = context;
  if (!requestId) return run();
  const key = `${viewer.id} ${requestId}`;
  const previousResult = results(data).get(key) as Promise<Result> | undefined;
  if (previousResult) return previousResult;
  const result = run();
  results(data).set(key, result);
  // Forget failed requests, so that a retry runs again.
  result.catch(() => results(data).delete(key));
  return result;
}
