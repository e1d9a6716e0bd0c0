// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';
import { locate, resetLocator } from '../../dependency_injection/locator';
import { isAppInForeground } from '../device/appLifecycle';
import { type EnvironmentConfig, EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { AnalyticsClient } from './AnalyticsClient';

/** Types of the events that the analytics service received, by `insert_id`. */
let received: Map<string, string>;
let respond: () => Response | Promise<Response>;

beforeEach(() => {
  resetLocator();
  received = new Map();
  respond = () => new Response();
  const config = { analyticsApiKey: 'key', analyticsUrl: 'https://a.test' } as EnvironmentConfig;
  vi.spyOn(locate(EnvironmentConfigProvider), 'getEnvironmentConfig').mockResolvedValue(config);
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    if (body.length > 64 * 1024) throw new TypeError('Failed to fetch');
    const { events } = JSON.parse(body) as { events: { event_type: string; insert_id: string }[] };
    for (const event of events) received.set(event.insert_id, event.event_type);
    return respond();
  });
});

test('splits many events into requests small enough for a closing browser page (64 KB)', async () => {
  const client = locate(AnalyticsClient);
  const names = Array.from({ length: 900 }, (_, i) => `event ${i}`);
  for (const name of names) client.log(name, { post_id: 'x'.repeat(100) });
  await vi.waitFor(async () => {
    await client.flush();
    expect([...received.values()]).toEqual(names);
  });
});

test('retries events after a lost response without duplicates, and logs and drops refused events', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const client = locate(AnalyticsClient);
  respond = () => {
    throw new TypeError('Failed to fetch');
  };
  client.log('one', {});
  await client.flush();
  respond = () => new Response('', { status: 400 });
  client.log('two', {});
  await client.flush();
  expect([...received.values()]).toEqual(['one', 'two']);
  expect(log).toHaveBeenCalledOnce();
  received.clear();
  await client.flush();
  expect(received.size).toBe(0);
});

test('sends events even if the device storage is full', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const setItem = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  localStorage.clear();
  const client = locate(AnalyticsClient);
  setItem.mockRestore();
  client.log('begun', {});
  await client.flush();
  expect([...received.values()]).toEqual(['begun']);
});

test('sends all queued events when the app goes to the background', async () => {
  const client = locate(AnalyticsClient);
  respond = () => new Promise(() => {});
  client.log('App Opened', {});
  void client.flush();
  await vi.waitFor(() => expect(received.size).toBe(1));
  client.log('Onboarding Started', {});
  const unsubscribe = isAppInForeground.subscribe(() => client.log('Post Watched', {}));
  isAppInForeground.publish(false);
  unsubscribe();
  const all = ['App Opened', 'Onboarding Started', 'Post Watched'];
  await vi.waitFor(() => expect([...received.values()]).toEqual(all));
});
