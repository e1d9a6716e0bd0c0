// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest';

beforeEach(() => {
  vi.resetModules();
  localStorage.clear();
});

/**
 * Simulates an app start. Resetting the modules makes the import run `debugSettings.ts` again,
 * which picks the settings class from the variable at load time. Stored settings are kept, as in a
 * real restart.
 */
async function startApp(build: 'released' | 'developer') {
  vi.stubEnv('EXPO_PUBLIC_DEVELOPER_MENU', build === 'developer' ? '1' : '');
  vi.resetModules();
  return (await import('./debugSettings')).debugSettings;
}

/**
 * Each row has a setting, a value that differs from its default, and the words expected in the
 * refusal.
 */
const changes = [
  ['environment', 'staging', 'change environment'],
  ['extraHeaders', { 'x-branch': 'soup' }, 'add headers'],
  ['shortLivedTokens', true, 'shorten tokens'],
  ['switchedFeatures', { slicesEnabled: true }, 'change feature flags'],
] as const;

test.each(changes)(
  'the developer setting %s survives an app restart, but is ignored in release builds',
  async (name, value, action) => {
    // `set` reads `this.value`, so it has to stay bound to its object when taken out of it.
    const { set } = await startApp('developer').then((settings) => ({ set: settings.set.bind(settings) }));
    expect(set(name, value)).toEqual({ value: undefined });
    expect((await startApp('developer')).value).toMatchObject({ [name]: value });

    // The developer's value is still stored at this point, so getting the defaults shows that
    // release builds don't read it.
    const released = await startApp('released');
    expect(released.value).toEqual({
      environment: 'production',
      extraHeaders: {},
      shortLivedTokens: false,
      switchedFeatures: {},
    });
    expect(released.set(name, value)).toMatchObject({
      failure: { cause: `its not possible to ${action} in prod builds` },
    });
    expect(released.value).not.toMatchObject({ [name]: value });
  },
);
