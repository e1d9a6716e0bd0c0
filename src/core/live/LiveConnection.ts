import type { Centrifuge } from 'centrifuge/build/protobuf';
import { locate } from '../../dependency_injection/locator';
import { GraphQLClientService } from '../graphql/GraphQLClientService';
import { asObject, parseJson, type JsonObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { delay } from '../delay';

/** Error code while connecting. */
const tokenExpired = 109;
/** Disconnect code. */
const invalidToken = 3500;

interface Subscriber {
  readonly onEvent: (event: JsonObject) => void;
  readonly onSubscribed: () => void;
}

/**
 * A WebSocket for live events of the signed-in user. Opens with the first subscriber and reconnects automatically.
 * Events published while it is disconnected are lost, so subscribers that keep a list reload it in `onSubscribed`.
 */
export class LiveConnection {
  readonly #url: string;
  readonly #subscribers = new Map<string, Set<Subscriber>>();
  readonly #undeliveredEvents: { channel: string; event: JsonObject }[] = [];
  #client: Promise<Centrifuge> | undefined;
  /** The resolved `#client`. */
  #openClient: Centrifuge | undefined;

  constructor(url: string) {
    this.#url = url;
  }

  /**
   * Subscribes to a channel, or with an empty name to events for the connection itself. Calls `onSubscribed` when events
   * begin to arrive, and after each reconnect. Returns an unsubscribe function.
   */
  subscribe(channel: string, onEvent: Subscriber['onEvent'], onSubscribed: Subscriber['onSubscribed']) {
    const subscriber = { onEvent, onSubscribed };
    const subscribers = this.#subscribers.get(channel) ?? new Set();
    this.#subscribers.set(channel, subscribers.add(subscriber));
    this.#withClient((client) => {
      if (!subscribers.has(subscriber)) return;
      const isSubscribed = channel ? this.#openSubscription(client, channel) : client.state === 'connected';
      if (isSubscribed) onSubscribed();
    });
    return () => {
      subscribers.delete(subscriber);
      this.#withClient((client) => {
        if (subscribers.size === 0) client.removeSubscription(client.getSubscription(channel));
      });
    };
  }

  /** Returns whether events of a channel currently arrive. The connection can be down for hours. */
  isLive = (channel: string) => this.#openClient?.getSubscription(channel)?.state === 'subscribed';

  /** Disconnects while the app is in the background. */
  setLiveConnectionActive(active: boolean) {
    if (this.#client) this.#withClient((client) => (active ? client.connect() : client.disconnect()));
  }

  /** Called when the session ends. */
  close() {
    this.#subscribers.clear();
    this.setLiveConnectionActive(false);
  }

  #withClient(action: (client: Centrifuge) => void) {
    this.#client ??= this.#open();
    this.#client.then(action).catch((error: unknown) => logError(error, 'live connection'));
  }

  async #open(): Promise<Centrifuge> {
    const { Centrifuge: Client } = await loadLibrary();
    let token = '';
    let refusedToken = '';
    const client = new Client(this.#url, {
      getToken: async () => (token = await locate(GraphQLClientService).getValidAccessToken(refusedToken)),
      timeout: 10_000,
      minReconnectDelay: 500,
      maxReconnectDelay: 20_000,
      maxServerPingDelay: 10_000,
    });
    client.on('connecting', ({ reason }) => {
      logDebug(`live connection: ${reason}`);
      // Otherwise the client would reconnect with its old token until it is refused.
      client.setToken('');
    });
    client.on('connected', () => this.#notifySubscribed(''));
    client.on('publication', ({ data }) => this.#receive('', data));
    client.on('error', ({ error }) => {
      logDebug(`live connection: ${error.code} ${error.message}`);
      // The token has expired, even if it still seems valid because the clock of this device is behind.
      if (error.code === tokenExpired) refusedToken = token;
    });
    client.on('disconnected', ({ code }) => {
      // Usually the session has ended: requesting another token detects this.
      if (code === invalidToken) void locate(GraphQLClientService).getValidAccessToken(token);
    });
    client.connect();
    this.#openClient = client;
    return client;
  }

  /** Returns whether the channel is already subscribed. */
  #openSubscription(client: Centrifuge, channel: string): boolean {
    let subscription = client.getSubscription(channel);
    if (!subscription) {
      const delays = { minResubscribeDelay: 500, maxResubscribeDelay: 20_000 };
      subscription = client.newSubscription(channel, delays);
      subscription.on('publication', ({ data }) => this.#receive(channel, data));
      subscription.on('subscribed', () => this.#notifySubscribed(channel));
    }
    subscription.subscribe();
    return subscription.state === 'subscribed';
  }

  #notifySubscribed(channel: string) {
    this.#subscribers.get(channel)?.forEach(({ onSubscribed }) => onSubscribed());
  }

  /** Delivers simultaneous events together, so that pages render once. React fails after fifty updates in a row. */
  #receive(channel: string, data: unknown) {
    const event = readEvent(data);
    if (event && this.#undeliveredEvents.push({ channel, event }) === 1)
      setTimeout(() => this.#deliverEvents());
  }

  #deliverEvents() {
    for (const { channel, event } of this.#undeliveredEvents.splice(0)) {
      for (const { onEvent } of this.#subscribers.get(channel) ?? []) {
        try {
          onEvent(event);
        } catch (error) {
          logError(error, 'handling a live event');
        }
      }
    }
  }
}

/** Milliseconds after the app start during which the first page and its images need the network. */
const appStartDuration = 2000;

/** Loads the WebSocket library on demand, so that pages don't wait for it. Retries after a failed download. */
async function loadLibrary() {
  await delay(appStartDuration - performance.now());
  try {
    return await import('centrifuge/build/protobuf');
  } catch {
    await delay(1000);
    return loadLibrary();
  }
}

/** Returns undefined for unreadable events, which are skipped. */
function readEvent(data: unknown): JsonObject | undefined {
  try {
    const event = parseJson(new TextDecoder('utf-8', { fatal: true }).decode(data as Uint8Array));
    if (typeof event === 'object' && event !== null) return asObject(event);
  } catch (error) {
    logError(error, 'unreadable live event');
  }
  return undefined;
}
