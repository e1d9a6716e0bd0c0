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

interface Follower {
  readonly tell: (event: JsonObject) => void;
  readonly onFollowing: () => void;
}

/**
 * A WebSocket for live events of the signed-in user. It opens with the first follower and reconnects automatically.
 * Events published while it is disconnected are lost, so followers that keep a list reload it in `onFollowing`.
 */
export class LiveConnection {
  readonly #url: string;
  readonly #followers = new Map<string, Set<Follower>>();
  readonly #received: { channel: string; event: JsonObject }[] = [];
  #client: Promise<Centrifuge> | undefined;
  /** The resolved `#client`. */
  #opened: Centrifuge | undefined;

  constructor(url: string) {
    this.#url = url;
  }

  /**
   * Subscribes to a channel, or with an empty name to events for the connection itself. Calls `onFollowing` when events
   * begin to arrive, and after each reconnect. Returns an unsubscribe function.
   */
  follow(channel: string, tell: Follower['tell'], onFollowing: Follower['onFollowing']) {
    const follower = { tell, onFollowing };
    const followers = this.#followers.get(channel) ?? new Set();
    this.#followers.set(channel, followers.add(follower));
    this.#withClient((client) => {
      if (!followers.has(follower)) return;
      const isFollowing = channel ? this.#subscribe(client, channel) : client.state === 'connected';
      if (isFollowing) onFollowing();
    });
    return () => {
      followers.delete(follower);
      this.#withClient((client) => {
        if (followers.size === 0) client.removeSubscription(client.getSubscription(channel));
      });
    };
  }

  /** Returns whether events of a channel currently arrive. The connection can be down for hours. */
  isLive = (channel: string) => this.#opened?.getSubscription(channel)?.state === 'subscribed';

  /** Disconnects while the app is in the background. */
  setLiveConnectionActive(active: boolean) {
    if (this.#client) this.#withClient((client) => (active ? client.connect() : client.disconnect()));
  }

  /** Called when the session ends. */
  close() {
    this.#followers.clear();
    this.setLiveConnectionActive(false);
  }

  #withClient(use: (client: Centrifuge) => void) {
    this.#client ??= this.#open();
    this.#client.then(use).catch((error: unknown) => logError(error, 'live connection'));
  }

  async #open(): Promise<Centrifuge> {
    const { Centrifuge: Client } = await loadLibrary();
    let token = '';
    let refused = '';
    const client = new Client(this.#url, {
      getToken: async () => (token = await locate(GraphQLClientService).getValidAccessToken(refused)),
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
    client.on('connected', () => this.#tellFollowing(''));
    client.on('publication', ({ data }) => this.#receive('', data));
    client.on('error', ({ error }) => {
      logDebug(`live connection: ${error.code} ${error.message}`);
      // The token has expired, even if it still seems valid because the clock of this device is behind.
      if (error.code === tokenExpired) refused = token;
    });
    client.on('disconnected', ({ code }) => {
      // Usually the session has ended: requesting another token detects this.
      if (code === invalidToken) void locate(GraphQLClientService).getValidAccessToken(token);
    });
    client.connect();
    this.#opened = client;
    return client;
  }

  /** Returns whether the channel is already subscribed. */
  #subscribe(client: Centrifuge, channel: string): boolean {
    let subscription = client.getSubscription(channel);
    if (!subscription) {
      const delays = { minResubscribeDelay: 500, maxResubscribeDelay: 20_000 };
      subscription = client.newSubscription(channel, delays);
      subscription.on('publication', ({ data }) => this.#receive(channel, data));
      subscription.on('subscribed', () => this.#tellFollowing(channel));
    }
    subscription.subscribe();
    return subscription.state === 'subscribed';
  }

  #tellFollowing(channel: string) {
    this.#followers.get(channel)?.forEach(({ onFollowing }) => onFollowing());
  }

  /** Delivers simultaneous events together, so that pages render once. React fails after fifty updates in a row. */
  #receive(channel: string, data: unknown) {
    const event = readEvent(data);
    if (event && this.#received.push({ channel, event }) === 1) setTimeout(() => this.#tellReceived());
  }

  #tellReceived() {
    for (const { channel, event } of this.#received.splice(0)) {
      for (const { tell } of this.#followers.get(channel) ?? []) {
        try {
          tell(event);
        } catch (error) {
          logError(error, 'handling a live event');
        }
      }
    }
  }
}

/** In milliseconds. During the app start, the network is left to the first page and its images. */
const startTakes = 2000;

/** Loads the WebSocket library on demand, so that pages don't wait for it. Retries after a failed download. */
async function loadLibrary() {
  await delay(startTakes - performance.now());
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
