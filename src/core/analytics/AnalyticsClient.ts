import { locate } from '../../dependency_injection/locator';
import { appInfo } from '../device/appInfo';
import { isAppInForeground } from '../device/appLifecycle';
import { currentDevicePlatform } from '../device/platform';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { logDebug, logError } from '../logging/logger';
import { sharedStorage } from '../storage/deviceStorage';

interface Event {
  /** The server deduplicates events by this id, since a batch is sent again after a lost response. */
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

const minBatchSize = 3;
/** In milliseconds. Sending blocks a browser briefly, so wait until the result of the reported tap is visible. */
const delayAfterTap = 200;
/** Keeps requests below 64 KB, the browser limit for `keepalive`. */
const maxBatchSize = 100;
/** The oldest events are dropped after a long time offline. */
const maxQueuedEvents = 1000;

const readSettings = () => locate(EnvironmentConfigProvider).getEnvironmentConfig();

/**
 * Sends events to the product analytics in batches. A failed batch is sent again with the next one. Failures are
 * logged, never thrown.
 */
export class AnalyticsClient {
  static readonly outlivesSession = true;
  #events: Event[] = [];
  #userId = '';
  #username = '';
  #isSending = false;
  #sendTimer: ReturnType<typeof setTimeout> | undefined;
  #eventCount = 0;
  readonly #deviceId = readDeviceId();

  constructor() {
    // Load the settings in advance: a closing page has no time for that.
    void readSettings().catch(() => {});
    // Send the events before the system can end the app, but after the other listeners: they may log more events, such
    // as how long a post was visible.
    isAppInForeground.subscribe((isInFront) => {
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

  /** Sends the queued events, unless a batch is in flight. */
  async flush() {
    if (!this.#isSending) await this.#send();
  }

  /** Sends a batch even if another one is in flight, because a closing page can't wait for that response. */
  async #send() {
    if (this.#events.length === 0) return;
    this.#isSending = true;
    const events = this.#events.splice(0, maxBatchSize);
    try {
      const { analyticsApiKey, analyticsUrl } = await readSettings();
      const response = await fetch(analyticsUrl, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ api_key: analyticsApiKey, events }),
        keepalive: true,
      });
      if (response.status >= 500 || response.status === 429) throw new Error(`status ${response.status}`);
      // Refused events are dropped: they would be refused again with every batch.
      if (!response.ok) logError(new Error(`analytics refused with status ${response.status}`));
    } catch (error) {
      this.#events = [...events, ...this.#events].slice(-maxQueuedEvents);
      logDebug(`analytics not sent: ${String(error)}`);
      return;
    } finally {
      this.#isSending = false;
    }
    if (this.#events.length >= minBatchSize || !isAppInForeground.value) await this.flush();
  }

  #add(event: Pick<Event, 'event_type' | 'event_properties' | 'user_properties'>) {
    const time = Date.now();
    this.#events.push({
      ...event,
      insert_id: `${this.#deviceId} ${time} ${(this.#eventCount += 1)}`,
      user_id: this.#userId || undefined,
      device_id: this.#deviceId,
      time,
      platform: currentDevicePlatform,
      app_version: appInfo.version,
    });
    if (this.#events.length < minBatchSize) return;
    clearTimeout(this.#sendTimer);
    this.#sendTimer = setTimeout(() => void this.flush(), delayAfterTap);
  }
}

function readDeviceId(): string {
  const id = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;
  try {
    const savedId = sharedStorage.getItem('analyticsDeviceId');
    if (savedId) return savedId;
    sharedStorage.setItem('analyticsDeviceId', id);
  } catch (error) {
    // For example, the disk is full. This id is then used only until the next app start.
    logError(error, 'saving the device id', { report: false });
  }
  return id;
}
