// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';
import { locate } from '../../dependency_injection/locator';
import { type EnvironmentConfig, EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { AnalyticsClient } from './AnalyticsClient';

test('many events go out in pieces that a browser still sends while it closes a page', async () => {
  const config = { analyticsApiKey: 'key', analyticsUrl: 'https://a.test' } as EnvironmentConfig;
  vi.spyOn(locate(EnvironmentConfigProvider), 'getEnvironmentConfig').mockResolvedValue(config);
  const received: string[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    if (body.length > 64 * 1024) throw new TypeError('Failed to fetch');
    const { events } = JSON.parse(body) as { events: { event_type: string }[] };
    received.push(...events.map((event) => event.event_type));
    return new Response();
  });
  const client = locate(AnalyticsClient);
  const names = Array.from({ length: 900 }, (_, i) => `event ${i}`);
  for (const name of names) client.log(name, { post_id: 'x'.repeat(100) });
  await vi.waitFor(async () => {
    await client.flush();
    expect(received).toEqual(names);
  });
});
