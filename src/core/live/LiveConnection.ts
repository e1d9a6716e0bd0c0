import type { Centrifuge, Subscription } from 'centrifuge/build/protobuf';
import { locate } from '../../dependency_injection/locator';
import { GraphQLClientService } from '../graphql/GraphQLClientService';
import { asObject, parseJson, type JsonObject } from '../json';
import { logDebug, logError } from '../logging/logger';

/** As the back end says it when a connection begins. */
const tokenExpired = 109;

interface Follower {
  readonly tell: (event: JsonObject) => void;
  readonly onFollowing: () => void;
}

/**
 * One websocket for live news of the signed-in user. It opens with its first listener and comes back by itself. Nothing
 * that is published while it is down arrives later, so whoever keeps a list loads it anew in `onConnected`, or when it
 * comes over a channel, in `onFollowing`.
 */
export class LiveConnection {
  readonly #url: string;
  #client: Promise<Centrifuge> | undefined;
  #followers = new Map<string, Set<Follower>>();
  #subscriptions = new Map<string, Subscription>();
  #connected = new Set<() => void>();
  readonly #received: { channel: string; event: JsonObject }[] = [];

  constructor(url: string) {
    this.#url = url;
  }

  /**
   * Follows a channel; the empty one brings what is sent to the connection itself. Answers how to stop. `onFollowing` is
   * called each time the channel begins to bring everything: after the first connect, and after each later one.
   */
  follow(channel: string, tell: Follower['tell'], onFollowing: Follower['onFollowing'] = () => {}) {
    const follower = { tell, onFollowing };
    const followers = this.#followers.get(channel) ?? new Set();
    this.#followers.set(channel, followers.add(follower));
    this.#withClient((client) => {
      if (!followers.has(follower)) return;
      if (this.#subscriptions.get(channel)?.state === 'subscribed') onFollowing();
      else this.#subscribe(client, channel);
    });
    return () => {
      followers.delete(follower);
      if (followers.size > 0 || this.#followers.get(channel) !== followers) return;
      this.#followers.delete(channel);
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
    this.#followers.clear();
    this.#subscriptions.clear();
  }

  #withClient(use: (client: Centrifuge) => void) {
    this.#client ??= this.#open();
    const opened = this.#client;
    opened.then(use).catch((error: unknown) => logError(error, 'live connection'));
  }

  async #open(): Promise<Centrifuge> {
    const { Centrifuge: Client } = await loadLibrary();
    let token = '';
    let refused = '';
    const client = new Client(this.#url, {
      getToken: async () => (token = await locate(GraphQLClientService).validAccessToken(refused)),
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
    client.on('error', ({ error }) => {
      logDebug(`live connection: ${error.code} ${error.message}`);
      // By the clock of this device, which may be behind, the token is still good.
      if (error.code === tokenExpired) refused = token;
    });
    client.connect();
    return client;
  }

  #subscribe(client: Centrifuge, channel: string) {
    if (!channel || this.#subscriptions.has(channel) || !this.#followers.has(channel)) return;
    const delays = { minResubscribeDelay: 500, maxResubscribeDelay: 20_000 };
    const subscription = client.newSubscription(channel, delays);
    subscription.on('publication', ({ data }) => this.#receive(channel, data));
    subscription.on('subscribed', () =>
      this.#followers.get(channel)?.forEach(({ onFollowing }) => onFollowing()),
    );
    this.#subscriptions.set(channel, subscription);
    subscription.subscribe();
  }

  #unsubscribe(channel: string) {
    const subscription = this.#subscriptions.get(channel);
    if (!subscription) return;
    this.#subscriptions.delete(channel);
    this.#withClient((client) => client.removeSubscription(subscription));
  }

  /** What comes in at once is told at once: pages draw one time for it, and React gives up a page after fifty in a row. */
  #receive(channel: string, data: unknown) {
    const event = readEvent(data);
    if (event && this.#received.push({ channel, event }) === 1) setTimeout(() => this.#tellReceived());
  }

  #tellReceived() {
    for (const { channel, event } of this.#received.splice(0)) {
      try {
        this.#followers.get(channel)?.forEach(({ tell }) => tell(event));
      } catch (error) {
        logError(error, 'taking in a live event');
      }
    }
  }
}

/** Pages show before the first news can come, so they don't wait for it. Lost on its way it is asked for again. */
async function loadLibrary() {
  try {
    return await import('centrifuge/build/protobuf');
  } catch {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return loadLibrary();
  }
}

/** A frame that can't be read costs only itself. */
function readEvent(data: unknown): JsonObject | undefined {
  try {
    const event = parseJson(new TextDecoder('utf-8', { fatal: true }).decode(data as Uint8Array));
    if (typeof event === 'object' && event !== null) return asObject(event);
  } catch (error) {
    logError(error, 'unreadable live event');
  }
  return undefined;
}
