import type { Centrifuge, Subscription } from 'centrifuge/build/protobuf';
import { locate } from '../../dependency_injection/locator';
import { GraphQLClientService } from '../graphql/GraphQLClientService';
import { asObject, type JsonObject } from '../json';
import { logDebug, logError } from '../logging/logger';

type Listener = (event: JsonObject) => void;

/**
 * One websocket for live news of the signed-in user. It opens with its first listener and comes back by itself. Nothing
 * that is published while it is down arrives later, so whoever keeps a list loads it anew in `onConnected`.
 */
export class LiveConnection {
  readonly #url: string;
  #client: Promise<Centrifuge> | undefined;
  #listeners = new Map<string, Set<Listener>>();
  #subscriptions = new Map<string, Subscription>();
  #connected = new Set<() => void>();

  constructor(url: string) {
    this.#url = url;
  }

  /** Follows a channel; the empty one brings what is sent to the connection itself. Answers how to stop. */
  follow(channel: string, listener: Listener) {
    const listeners = this.#listeners.get(channel) ?? new Set();
    this.#listeners.set(channel, listeners.add(listener));
    this.#withClient((client) => this.#subscribe(client, channel));
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      this.#listeners.delete(channel);
      this.#unsubscribe(channel);
    };
  }

  /** Calls after each connect, the first one included. */
  onConnected(listener: () => void) {
    this.#connected.add(listener);
    return () => void this.#connected.delete(listener);
  }

  /** Off while the app is in the background. */
  setLiveConnectionActive(active: boolean) {
    if (!this.#client) return;
    this.#withClient((client) => (active ? client.connect() : client.disconnect()));
  }

  /** Ends the connection with the session. */
  close() {
    if (!this.#client) return;
    this.#withClient((client) => client.disconnect());
    this.#client = undefined;
    this.#listeners.clear();
    this.#subscriptions.clear();
  }

  #withClient(use: (client: Centrifuge) => void) {
    this.#client ??= this.#open();
    const opened = this.#client;
    opened.then(use).catch((error: unknown) => logError(error, 'live connection'));
  }

  async #open(): Promise<Centrifuge> {
    // Pages show before the first news can come, so they don't wait for this library.
    const { Centrifuge: Client } = await import('centrifuge/build/protobuf');
    const client = new Client(this.#url, {
      getToken: () => locate(GraphQLClientService).validAccessToken(),
      timeout: 10_000,
      minReconnectDelay: 500,
      maxReconnectDelay: 20_000,
      maxServerPingDelay: 10_000,
    });
    client.on('connecting', ({ reason }) => {
      logDebug(`live connection: ${reason}`);
      // The client would keep its token over reconnects until it is refused.
      client.setToken('');
    });
    client.on('connected', () => this.#connected.forEach((tell) => tell()));
    client.on('publication', ({ data }) => this.#receive('', data));
    client.on('error', ({ error }) => logDebug(`live connection: ${error.code} ${error.message}`));
    client.connect();
    return client;
  }

  #subscribe(client: Centrifuge, channel: string) {
    if (!channel || this.#subscriptions.has(channel) || !this.#listeners.has(channel)) return;
    const delays = { minResubscribeDelay: 500, maxResubscribeDelay: 20_000 };
    const subscription = client.newSubscription(channel, delays);
    subscription.on('publication', ({ data }) => this.#receive(channel, data));
    this.#subscriptions.set(channel, subscription);
    subscription.subscribe();
  }

  #unsubscribe(channel: string) {
    const subscription = this.#subscriptions.get(channel);
    if (!subscription) return;
    this.#subscriptions.delete(channel);
    this.#withClient((client) => client.removeSubscription(subscription));
  }

  #receive(channel: string, data: unknown) {
    const event = readEvent(data);
    if (event) this.#listeners.get(channel)?.forEach((tell) => tell(event));
  }
}

/** A frame that can't be read costs only itself. */
function readEvent(data: unknown): JsonObject | undefined {
  try {
    const event: unknown = JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(data as Uint8Array));
    if (typeof event === 'object' && event !== null) return asObject(event);
  } catch (error) {
    logError(error, 'unreadable live event');
  }
  return undefined;
}
