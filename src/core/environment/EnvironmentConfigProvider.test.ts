// @vitest-environment jsdom
import { expect, test, vi } from 'vitest';

// The leading slash marks Discord's address as a path on the back end; Roblox's full address must
// stay as it is.
vi.mock('./environmentFile', () => ({
  readEnvironmentFile: async () => 'DISCORD_URL=/outside/discord\nROBLOX_URL=https://roblox.test',
}));

test('relative service addresses point to the back end of the selected environment', async () => {
  // The variables must be set before the imports below, because the modules read them once while
  // loading.
  vi.stubEnv('EXPO_PUBLIC_DEVELOPER_MENU', '1');
  vi.stubEnv('EXPO_PUBLIC_BACKEND', 'https://first.test');
  vi.stubEnv('EXPO_PUBLIC_STAGING_BACKEND', 'https://second.test');
  const { debugSettings } = await import('./debugSettings');
  const { EnvironmentConfigProvider } = await import('./EnvironmentConfigProvider');
  const config = await new EnvironmentConfigProvider().getEnvironmentConfig();
  expect(config.discordUrl).toBe('https://first.test/outside/discord');
  // `config` isn't fetched again: its getters build the address at each read, so the object
  // obtained earlier follows the switch.
  debugSettings.set('environment', 'staging');
  expect(config).toMatchObject({
    discordUrl: 'https://second.test/outside/discord',
    robloxUrl: 'https://roblox.test',
  });
});
