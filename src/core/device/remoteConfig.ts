import { fetchAndActivate, getRemoteConfig, getValue } from '@react-native-firebase/remote-config';

export interface RemoteConfig {
  /** How long the app waits for the remote config when it starts, in milliseconds. */
  startTimeout: number;
  readMinAppVersion(): Promise<string>;
}

export const remoteConfig: RemoteConfig = {
  startTimeout: 3000,
  async readMinAppVersion() {
    await fetchAndActivate(getRemoteConfig());
    return getValue(getRemoteConfig(), 'minAppVersion').asString();
  },
};
