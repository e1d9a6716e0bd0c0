import { locate } from '../../dependency_injection/locator';
import { appInfo } from '../device/appInfo';
import { appIsInFront } from '../device/appLifecycle';
import { currentDevicePlatform } from '../device/platform';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { logDebug, logError } from '../logging/logger';
import { sharedStorage } from '../storage/deviceStorage';

interface Event {
  /** When the answer to a batch gets lost, it is sent again: the service counts each of these once. */
  insert_id: string;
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
/** In milliseconds. A browser needs some to send, in which a tap that is reported can't show. */
const afterTap = 200;
/** Browsers take at most 64 KB from a page that may be closing. */
const mostAtOnce = 100;
/** With a network that is gone for long, the oldest events make room. */
const mostKept = 1000;

const readSettings = () => locate(EnvironmentConfigProvider).getEnvironmentConfig();

/**
 * Sends events to the product analytics in batches. What can't be sent goes out with the next batch. Nothing here stops the
 * app, whatever fails.
 */
export class AnalyticsClient {
  static readonly outlivesSession = true;
  #events: Event[] = [];
  #userId = '';
  #username = '';
  #isSending = false;
  #soon: ReturnType<typeof setTimeout> | undefined;
  #made = 0;
  readonly #deviceId = readDeviceId();

  constructor() {
    // A page that closes can't wait for it any more.
    void readSettings().catch(() => {});
    // The app may be ended from then on. Others report something as it leaves, such as how long a post was seen.
    appIsInFront.subscribe((isInFront) => {
      if (!isInFront) queueMicrotask(() => void this.#send());
    });
  }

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

  /** Sends what is left. */
  async flush() {
    if (!this.#isSending) await this.#send();
  }

  /** Also beside a batch that is still on its way: a page that closes can't wait for its answer. */
  async #send() {
    if (this.#events.length === 0) return;
    this.#isSending = true;
    const events = this.#events.splice(0, mostAtOnce);
    try {
      const { analyticsApiKey, analyticsUrl } = await readSettings();
      const answer = await fetch(analyticsUrl, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ api_key: analyticsApiKey, events }),
        keepalive: true,
      });
      if (answer.status >= 500 || answer.status === 429) throw new Error(`status ${answer.status}`);
      // These very events would be refused again with each batch: they are dropped.
      if (!answer.ok) logError(new Error(`analytics refused with status ${answer.status}`));
    } catch (error) {
      this.#events = [...events, ...this.#events].slice(-mostKept);
      logDebug(`analytics not sent: ${String(error)}`);
      return;
    } finally {
      this.#isSending = false;
    }
    if (this.#events.length >= batch || !appIsInFront.value) await this.flush();
  }

  #add(event: Pick<Event, 'event_type' | 'event_properties' | 'user_properties'>) {
    const time = Date.now();
    this.#events.push({
      ...event,
      insert_id: `${this.#deviceId} ${time} ${(this.#made += 1)}`,
      user_id: this.#userId || undefined,
      device_id: this.#deviceId,
      time,
      platform: currentDevicePlatform,
      app_version: appInfo.version,
    });
    if (this.#events.length < batch) return;
    clearTimeout(this.#soon);
    this.#soon = setTimeout(() => void this.flush(), afterTap);
  }
}

function readDeviceId(): string {
  const id = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  try {
    const known = sharedStorage.getItem('analyticsDeviceId');
    if (known) return known;
    sharedStorage.setItem('analyticsDeviceId', id);
  } catch (error) {
    // Such as a disk that is full: until the next start this device counts as another one.
    logError(error, 'keeping the device id', { report: false });
  }
  return id;
}
