import type { Centrifuge } from 'centrifuge/build/protobuf';
import { locate } from '../../dependency_injection/locator';
import { GraphQLClientService } from '../graphql/GraphQLClientService';
import { asObject, parseJson, type JsonObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { passed } from '../passed';

/** As the back end says it when a connection begins. */
const tokenExpired = 109;
/** As it closes one whose token no longer counts. */
const invalidToken = 3500;

interface Follower {
  readonly tell: (event: JsonObject) => void;
  readonly onFollowing: () => void;
}

/**
 * One websocket for live news of the signed-in user. It opens with its first follower and comes back by itself. Nothing
 * that is published while it is down arrives later, so whoever keeps a list loads it anew in `onFollowing`.
 */
export class LiveConnection {
  readonly #url: string;
  readonly #followers = new Map<string, Set<Follower>>();
  readonly #received: { channel: string; event: JsonObject }[] = [];
  #client: Promise<Centrifuge> | undefined;
  /** The same as soon as it is there. */
  #opened: Centrifuge | undefined;

  constructor(url: string) {
    this.#url = url;
  }

  /**
   * Follows a channel; the empty one brings what is sent to the connection itself. Answers how to stop. `onFollowing` is
   * called each time the channel begins to bring everything: after the first connect, and after each later one.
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

  /** Whether everything comes that is published on a channel: not while the line is down, which can take hours. */
  isLive = (channel: string) => this.#opened?.getSubscription(channel)?.state === 'subscribed';

  /** Off while the app is in the background. */
  setLiveConnectionActive(active: boolean) {
    if (this.#client) this.#withClient((client) => (active ? client.connect() : client.disconnect()));
  }

  /** Ends with the session. */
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
    client.on('connected', () => this.#tellFollowing(''));
    client.on('publication', ({ data }) => this.#receive('', data));
    client.on('error', ({ error }) => {
      logDebug(`live connection: ${error.code} ${error.message}`);
      // By the clock of this device, which may be behind, the token is still good.
      if (error.code === tokenExpired) refused = token;
    });
    client.on('disconnected', ({ code }) => {
      // Most often the session is over. Whoever asks for another token finds out, and ends it.
      if (code === invalidToken) void locate(GraphQLClientService).validAccessToken(token);
    });
    client.connect();
    this.#opened = client;
    return client;
  }

  /** Answers whether the channel is followed already. */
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

  /** What comes in at once is told at once: pages draw one time for it, and React gives up a page after fifty in a row. */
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
          logError(error, 'taking in a live event');
        }
      }
    }
  }
}

/** While the app starts, the first page and its pictures have the line for themselves. */
const startTakes = 2000;

/** Pages show before the first news can come, so they don't wait for it. Lost on its way it is asked for again. */
async function loadLibrary() {
  await passed(startTakes - performance.now());
  try {
    return await import('centrifuge/build/protobuf');
  } catch {
    await passed(1000);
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
