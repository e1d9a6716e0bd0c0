import { locate } from '../../dependency_injection/locator';

/** Requests in flight, by name. */
class RequestsInFlight extends Map<string, Promise<unknown>> {}

/** Deduplicates requests that create something: calls with the same name share the one in flight. */
export function deduplicateInFlight<Answer>(name: string, send: () => Promise<Answer>): Promise<Answer> {
  const onTheirWay = locate(RequestsInFlight);
  const sending = requestInFlight<Answer>(name) ?? send().finally(() => onTheirWay.delete(name));
  onTheirWay.set(name, sending);
  return sending;
}

/** Returns the request in flight with this name, to wait for it without sending one. */
export const requestInFlight = <Answer>(name: string) =>
  locate(RequestsInFlight).get(name) as Promise<Answer> | undefined;
