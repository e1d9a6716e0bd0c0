import { backendUrl } from './backendUrl';
import { parseDotEnv, type DotEnv } from './dotEnv';
import { readEnvironmentFile } from './environmentFile';
import { signInRedirectBaseUrl, webSiteUrl } from './hosts';

const analyticsService = 'https://api2.amplitude.com/2/httpapi';
const gifService = 'https://tenor.googleapis.com';
const discord = 'https://discord.com';
const roblox = 'https://authorize.roblox.com';

/** Completes the address of a service. A path is on the back end in use, which then simulates the service. */
const completeAddress = (address: string) =>
  address.startsWith('/') ? `${backendUrl()}${address}` : address;

/** Settings of external services. Only reading a missing key throws, so other features still work. */
function configOf(values: DotEnv) {
  const readRequired = (name: string) => {
    const value = values[name];
    if (!value) throw new Error(`${name} is missing in the environment file`);
    return value;
  };
  return {
    webLoginUrl: `${signInRedirectBaseUrl}/login`,
    robloxAuthSuccessUrl: `${signInRedirectBaseUrl}/robloxAuthSuccess`,
    get discordUrl() {
      return completeAddress(values.DISCORD_URL || process.env.EXPO_PUBLIC_DISCORD_URL || discord);
    },
    get robloxUrl() {
      return completeAddress(values.ROBLOX_URL || process.env.EXPO_PUBLIC_ROBLOX_URL || roblox);
    },
    get captchaUrl() {
      return completeAddress(process.env.EXPO_PUBLIC_CAPTCHA_URL || `${webSiteUrl}/captcha`);
    },
    get analyticsUrl() {
      return completeAddress(
        values.ANALYTICS_URL || process.env.EXPO_PUBLIC_ANALYTICS_URL || analyticsService,
      );
    },
    get gifServiceUrl() {
      return completeAddress(values.GIF_SERVICE_URL || process.env.EXPO_PUBLIC_GIF_SERVICE_URL || gifService);
    },
    /** Empty if there is no feedback form. */
    get feedbackFormUrl() {
      return completeAddress(values.FEEDBACK_FORM_URL || process.env.EXPO_PUBLIC_FEEDBACK_FORM_URL || '');
    },
    gifSearchApiKey: values.TENOR_API_KEY ?? '',
    get analyticsApiKey() {
      return readRequired('AMPLITUDE_PROD_API_KEY');
    },
    get discordClientId() {
      return readRequired('DISCORD_CLIENT_ID');
    },
    get robloxClientId() {
      return readRequired('ROBLOX_CLIENT_ID');
    },
    get googleWebClientId() {
      return readRequired('GOOGLE_WEB_CLIENT_ID');
    },
    get appleStoreId() {
      return readRequired('APPLE_STORE_ID');
    },
  } as const;
}

export type EnvironmentConfig = ReturnType<typeof configOf>;

export class EnvironmentConfigProvider {
  static readonly outlivesSession = true;
  #config: Promise<EnvironmentConfig> | undefined;

  /** Rejects if the file can't be read; the next call tries again. */
  getEnvironmentConfig(): Promise<EnvironmentConfig> {
    this.#config ??= readEnvironmentFile().then((text) => configOf(parseDotEnv(text)));
    this.#config.catch(() => (this.#config = undefined));
    return this.#config;
  }
}
