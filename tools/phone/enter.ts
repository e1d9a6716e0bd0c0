// Starts a simulated phone with its own back end.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { type Backend, type BackendOptions, startBackend } from '../../backend/src/server.ts';
import type { FeatureFlag } from '../../src/core/feature_flags/featureFlags.ts';
import { output } from '../output.ts';
import { storedSession } from '../storedSession.ts';
import { type PhoneOptions, startPhone } from './phone.ts';
import type { Platform, Storage } from './types.ts';

export interface EnterOptions extends Partial<PhoneOptions> {
  /** The username of the person who is already signed in. */
  as?: string;
  /** A feature to switch on that isn't released yet. */
  feature?: FeatureFlag;
  /** Changes the back end's data before the app starts. */
  prepare?: (backend: Backend) => unknown;
  backendOptions?: BackendOptions;
}

export type Entered = Awaited<ReturnType<typeof enter>>;

export async function enter(platform: Platform, options: EnterOptions = {}) {
  const { as, feature, prepare, backendOptions, ...rest } = options;
  const backend = await startBackend(backendOptions);
  prepare?.(backend);
  const storage: Storage = rest.storage ?? { secrets: new Map() };
  if (as) {
    const { tokens, items } = storedSession(backend, as);
    for (const [name, token] of Object.entries(tokens)) storage.secrets.set(name, token);
    storage.items = items;
  }
  const debugSettings = JSON.stringify({ switchedFeatures: feature && { [feature]: true } });
  if (feature) storage.items = { ...storage.items, debugSettings };
  const bundle = join(output, 'phone', platform);
  const phone = startPhone({ bundle, ...rest, platform, backend: backend.url, storage });
  const pictures = join(output, 'phone/pictures');
  mkdirSync(pictures, { recursive: true });
  return {
    phone,
    backend,
    /** Saves a screenshot in `dist/phone/pictures`. Returns its path. */
    async picture(name: string) {
      const path = join(pictures, `${platform}-${name}.png`);
      await phone.picture(path);
      return path;
    },
    async leave() {
      phone.stop();
      await backend.close();
    },
  };
}
