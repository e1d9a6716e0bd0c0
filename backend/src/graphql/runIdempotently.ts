import { declareState } from '../data/declareState.ts';
import type { Context } from './Context.ts';

/** Results by viewer id and request id. */
const begun = declareState(() => new Map<string, Promise<unknown>>());

/** Makes a mutation idempotent: a retry with the same request id returns the first result instead of running again. */
export function runIdempotently<Answer>(context: Context, act: () => Promise<Answer>): Promise<Answer> {
  const { data, requestId, viewer } = context;
  if (!requestId) return act();
  const key = `${viewer.id} ${requestId}`;
  const known = begun(data).get(key) as Promise<Answer> | undefined;
  if (known) return known;
  const answer = act();
  begun(data).set(key, answer);
  // Forget failed requests, so that a retry runs again.
  answer.catch(() => begun(data).delete(key));
  return answer;
}
