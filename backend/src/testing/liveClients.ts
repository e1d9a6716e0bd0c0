import { Centrifuge } from 'centrifuge/build/protobuf';
import { afterEach } from 'vitest';
import type { Backend } from '../server.ts';

export const readEvent = (data: Uint8Array) =>
  JSON.parse(new TextDecoder().decode(data)) as { event: string; payload: Record<string, unknown> };

/**
 * Returns a function that connects to a back end with the app's client library, until the end of the test. `log` lists
 * the client's events.
 */
export function liveClientConnector() {
  const clients: Centrifuge[] = [];
  afterEach(() => clients.splice(0).forEach((client) => client.disconnect()));

  return (backend: Backend, token: () => string, path = '/connection/websocket') => {
    const log: string[] = [];
    const client = new Centrifuge(backend.url.replace('http', 'ws') + path, {
      getToken: async () => token(),
      minReconnectDelay: 20,
      maxReconnectDelay: 50,
    });
    client.on('connected', () => log.push('connected'));
    client.on('connecting', ({ code, reason }) => {
      client.setToken('');
      if (code) log.push(`${code} ${reason}`);
    });
    client.on('disconnected', ({ code, reason }) => log.push(`left ${code} ${reason}`));
    client.on('error', ({ error }) => log.push(`error ${error.code}`));
    client.on('publication', ({ channel, data }) =>
      log.push(`${channel} ${JSON.stringify(readEvent(data))}`),
    );
    clients.push(client);
    client.connect();
    return { client, log };
  };
}

/** Subscribes to a channel; `result` is "ready" or the reason for the refusal. */
export async function subscribe(
  client: Centrifuge,
  channel: string,
  events: ReturnType<typeof readEvent>[] = [],
) {
  const subscription = client.newSubscription(channel);
  subscription.on('publication', ({ data }) => events.push(readEvent(data)));
  const ended = new Promise<string>((resolve) =>
    subscription.on('unsubscribed', ({ code, reason }) => resolve(`${code} ${reason}`)),
  );
  subscription.subscribe();
  const result = await Promise.race([
    subscription.ready().then(
      () => 'ready',
      () => ended,
    ),
    ended,
  ]);
  return { events, ended, result };
}
