import { remember } from '../data/remember.ts';
import type { Context } from './Context.ts';

/** What was begun, by who asked for it and the id that their app gave it. */
const begun = remember(() => new Map<string, Promise<unknown>>());

/** Does what the app sends again under the same request id only once: later tries get the first answer. */
export function once<Answer>(context: Context, act: () => Promise<Answer>): Promise<Answer> {
  const { data, requestId, viewer } = context;
  if (!requestId) return act();
  const key = `${viewer.id} ${requestId}`;
  const known = begun(data).get(key) as Promise<Answer> | undefined;
  if (known) return known;
  const answer = act();
  begun(data).set(key, answer);
  // What was refused may be tried again.
  answer.catch(() => begun(data).delete(key));
  return answer;
}
