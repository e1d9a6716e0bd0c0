import { parseDotEnv, type DotEnv } from './dotEnv';
import { readEnvironmentFile } from './environmentFile';
import { backendUrl, webSiteUrl } from './hosts';

/** What the environment file says of the services around the back end. */
export interface EnvironmentConfig {
  readonly slug: 'staging' | 'production';
  readonly webLoginUrl: string;
  readonly robloxAuthSuccessUrl: string;
  readonly discordClientId: string;
  readonly robloxClientId: string;
  readonly analyticsUrl: string;
  readonly analyticsApiKey: string;
  readonly gifSearchApiKey: string;
  readonly appleStoreId: string;
}

export class EnvironmentConfigProvider {
  static readonly outlivesSession = true;
  #config: Promise<EnvironmentConfig> | undefined;

  /** Fails when the file lacks a key that the app can't do without; the next call reads it again. */
  getEnvironmentConfig(): Promise<EnvironmentConfig> {
    this.#config ??= readEnvironmentFile().then((text) => configOf(parseDotEnv(text)));
    this.#config.catch(() => (this.#config = undefined));
    return this.#config;
  }
}

function configOf(values: DotEnv): EnvironmentConfig {
  const required = (name: string) => {
    const value = values[name];
    if (!value) throw new Error(`${name} is missing in the environment file`);
    return value;
  };
  return {
    slug: 'production',
    webLoginUrl: `${webSiteUrl}/login`,
    robloxAuthSuccessUrl: `${webSiteUrl}/robloxAuthSuccess`,
    discordClientId: required('DISCORD_CLIENT_ID'),
    robloxClientId: required('ROBLOX_CLIENT_ID'),
    analyticsUrl: values.ANALYTICS_URL || `${backendUrl}/2/httpapi`,
    analyticsApiKey: required('AMPLITUDE_PROD_API_KEY'),
    gifSearchApiKey: values.TENOR_API_KEY ?? '',
    appleStoreId: values.APPLE_STORE_ID ?? '',
  };
}
