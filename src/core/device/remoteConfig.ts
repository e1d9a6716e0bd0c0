import { fetchAndActivate, getRemoteConfig, getValue } from '@react-native-firebase/remote-config';

export interface RemoteConfig {
  /** How long the app waits for the remote config when it starts, in milliseconds. */
  patience: number;
  readMinAppVersion(): Promise<string>;
}

export const remoteConfig: RemoteConfig = {
  patience: 3000,
  async readMinAppVersion() {
    await fetchAndActivate(getRemoteConfig());
    return getValue(getRemoteConfig(), 'minAppVersion').asString();
  },
};
