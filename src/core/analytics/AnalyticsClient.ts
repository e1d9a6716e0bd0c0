import { locate } from '../../dependency_injection/locator';
import { appInfo } from '../device/appInfo';
import { currentDevicePlatform } from '../device/platform';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { logDebug } from '../logging/logger';
import { sharedStorage } from '../storage/deviceStorage';

interface Event {
  event_type: string;
  event_properties?: object;
  user_properties?: object;
  user_id?: string;
  device_id: string;
  time: number;
  platform: string;
  app_version: string;
}

const batch = 3;
/** Browsers take at most 64 KB from a page that may be closing. */
const mostAtOnce = 100;
/** With a network that is gone for long, the oldest events make room. */
const mostKept = 1000;

/** Sends events to the product analytics in batches. What can't be sent goes out with the next batch. */
export class AnalyticsClient {
  static readonly outlivesSession = true;
  #events: Event[] = [];
  #userId = '';
  #username = '';
  #isSending = false;
  readonly #deviceId = readDeviceId();

  identify(userId: string, username: string) {
    if (userId === this.#userId && username === this.#username) return;
    this.#userId = userId;
    this.#username = username;
    this.setUserProperties({ username });
  }

  setUserProperties(properties: object) {
    this.#add({ event_type: '$identify', user_properties: { $set: properties } });
  }

  log(name: string, properties: object) {
    this.#add({ event_type: name, event_properties: properties });
  }

  /** Sends what is left, before the app may be ended. */
  async flush() {
    if (this.#isSending || this.#events.length === 0) return;
    this.#isSending = true;
    const events = this.#events.splice(0, mostAtOnce);
    try {
      const { analyticsApiKey, analyticsUrl } =
        await locate(EnvironmentConfigProvider).getEnvironmentConfig();
      const answer = await fetch(analyticsUrl, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ api_key: analyticsApiKey, events }),
        keepalive: true,
      });
      // A refusal of these very events would come again with each batch.
      if (answer.status >= 500 || answer.status === 429) throw new Error(`status ${answer.status}`);
    } catch (error) {
      this.#events = [...events, ...this.#events].slice(-mostKept);
      logDebug(`analytics not sent: ${String(error)}`);
      return;
    } finally {
      this.#isSending = false;
    }
    if (this.#events.length >= batch) await this.flush();
  }

  #add(event: Pick<Event, 'event_type' | 'event_properties' | 'user_properties'>) {
    this.#events.push({
      ...event,
      user_id: this.#userId || undefined,
      device_id: this.#deviceId,
      time: Date.now(),
      platform: currentDevicePlatform,
      app_version: appInfo.version,
    });
    if (this.#events.length >= batch) void this.flush();
  }
}

function readDeviceId(): string {
  const known = sharedStorage.getItem('analyticsDeviceId');
  if (known) return known;
  const id = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  sharedStorage.setItem('analyticsDeviceId', id);
  return id;
}
