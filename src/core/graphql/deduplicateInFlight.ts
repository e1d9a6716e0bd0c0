import { locate } from '../../dependency_injection/locator';

/** Requests in flight, by name. */
class RequestsInFlight extends Map<string, Promise<unknown>> {}

/** Deduplicates requests that create something: calls with the same name share the one in flight. */
export function deduplicateInFlight<Value>(name: string, send: () => Promise<Value>): Promise<Value> {
  const requestsInFlight = locate(RequestsInFlight);
  const request = getRequestInFlight<Value>(name) ?? send().finally(() => requestsInFlight.delete(name));
  requestsInFlight.set(name, request);
  return request;
}

/** Returns the request in flight with this name, to wait for it without sending one. */
export const getRequestInFlight = <Value>(name: string) =>
  locate(RequestsInFlight).get(name) as Promise<Value> | undefined;
