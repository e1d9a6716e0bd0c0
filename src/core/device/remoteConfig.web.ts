import { backendUrl } from '../environment/backendUrl';
import { asObject, readText } from '../json';
import type { RemoteConfig } from './remoteConfig';

/** Browsers always load the latest version, so the app start does not wait for the remote config. */
export const remoteConfig: RemoteConfig = {
  startTimeout: 0,
  async readMinAppVersion() {
    const response = await fetch(`${backendUrl()}/remote-config`);
    return readText(asObject(await response.json()), 'minAppVersion');
  },
};
