// Starts a simulated phone with its own back end.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Backend, type BackendOptions, startBackend } from '../../backend/src/server.ts';
import type { FeatureFlag } from '../../src/core/feature_flags/featureFlags.ts';
import { outputFolder } from '../output.ts';
import { createStoredSession } from '../createStoredSession.ts';
import { type PhoneOptions, startPhone } from './phone.ts';
import type { Platform, Storage } from './types.ts';

export interface PhoneSessionOptions extends Partial<PhoneOptions> {
  /** The username of the person who is already signed in. */
  as?: string;
  /** A feature to switch on that isn't released yet. */
  feature?: FeatureFlag;
  /** Changes the back end's data before the app starts. */
  prepare?: (backend: Backend) => unknown;
  backendOptions?: BackendOptions;
}

export type PhoneSession = Awaited<ReturnType<typeof startPhoneSession>>;

export async function startPhoneSession(platform: Platform, options: PhoneSessionOptions = {}) {
  const { as, feature, prepare, backendOptions, ...phoneOptions } = options;
  const backend = await startBackend(backendOptions);
  prepare?.(backend);
  const storage: Storage = phoneOptions.storage ?? { secrets: new Map() };
  if (as) {
    const { tokens, items } = createStoredSession(backend, as);
    for (const [name, token] of Object.entries(tokens)) storage.secrets.set(name, token);
    storage.items = items;
  }
  const debugSettings = JSON.stringify({ switchedFeatures: feature && { [feature]: true } });
  if (feature) storage.items = { ...storage.items, debugSettings };
  const bundle = join(outputFolder, 'phone', platform);
  const phone = startPhone({ bundle, ...phoneOptions, platform, backend: backend.url, storage });
  const folder = join(outputFolder, 'phone/pictures');
  mkdirSync(folder, { recursive: true });
  return {
    phone,
    backend,
    /** Saves a screenshot in `dist/phone/pictures`. Returns its path. */
    async takeScreenshot(name: string) {
      const path = join(folder, `${platform}-${name}.png`);
      await phone.saveScreenshot(path);
      return path;
    },
    async stop() {
      phone.stop();
      await backend.close();
    },
  };
}
