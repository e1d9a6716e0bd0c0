import { locate } from '../../dependency_injection/locator';

/** Requests in flight, by name. */
class OnTheirWay extends Map<string, Promise<unknown>> {}

/** Deduplicates requests that create something: calls with the same name share the one in flight. */
export function sendOnce<Answer>(name: string, send: () => Promise<Answer>): Promise<Answer> {
  const onTheirWay = locate(OnTheirWay);
  const sending = onItsWay<Answer>(name) ?? send().finally(() => onTheirWay.delete(name));
  onTheirWay.set(name, sending);
  return sending;
}

/** Returns the request in flight with this name, to wait for it without sending one. */
export const onItsWay = <Answer>(name: string) => locate(OnTheirWay).get(name) as Promise<Answer> | undefined;
