import { OperationFailure } from '../failure';
import { asObject, parseJson } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { sharedStorage } from '../storage/deviceStorage';

export type EnvironmentSlug = 'staging' | 'production';

interface Settings {
  /** Selects the back end. */
  readonly environment: EnvironmentSlug;
  /** Sent with every request. */
  readonly extraHeaders: Readonly<Record<string, string>>;
  /** Requests tokens that expire quickly, to test their renewal. */
  readonly shortLivedTokens: boolean;
  /** Only flags that a developer has changed, because new versions may have other defaults. */
  readonly switchedFeatures: Readonly<Record<string, boolean>>;
}

/** Settings that developers can change in the running app. */
export interface DebugSettings {
  readonly value: Settings;
  set<Name extends keyof Settings>(name: Name, value: Settings[Name]): Result<OperationFailure, void>;
}

const defaultSettings: Settings = {
  environment: 'production',
  extraHeaders: {},
  shortLivedTokens: false,
  switchedFeatures: {},
};

const failureName = (name: keyof Settings) =>
  name === 'switchedFeatures' ? 'ChangeFeatureFlagsFailure' : 'ChangeEnvironmentFailure';

const refuseChange = (name: keyof Settings, cause: unknown) =>
  failed(new OperationFailure(failureName(name), 'unknown', cause));

const actionNames: Record<keyof Settings, string> = {
  environment: 'change environment',
  extraHeaders: 'add headers',
  shortLivedTokens: 'shorten tokens',
  switchedFeatures: 'change feature flags',
};

/** Release builds ignore settings that a developer build has stored on the device. */
class ProductionDebugSettings implements DebugSettings {
  readonly value = defaultSettings;
  set = (name: keyof Settings) =>
    refuseChange(name, `its not possible to ${actionNames[name]} in prod builds`);
}

const storageKey = 'debugSettings';

/** Stores the settings on this device, so that they survive an app restart. */
class StoredDebugSettings implements DebugSettings {
  #storedText = '';
  #value = defaultSettings;

  get value(): Settings {
    // Another tab may have changed the settings.
    const storedText = readStoredText();
    if (storedText !== this.#storedText) this.#value = { ...defaultSettings, ...parseStoredText(storedText) };
    this.#storedText = storedText;
    return this.#value;
  }

  set<Name extends keyof Settings>(name: Name, value: Settings[Name]) {
    const changed = { ...this.value, [name]: value };
    try {
      sharedStorage.setItem(storageKey, JSON.stringify(changed));
    } catch (error) {
      logError(error, `saving the developer setting ${name}`);
      return refuseChange(name, error);
    }
    return success(undefined);
  }
}

function readStoredText(): string {
  try {
    return sharedStorage.getItem(storageKey) ?? '{}';
  } catch (error) {
    logError(error, 'reading the developer settings');
    return '{}';
  }
}

function parseStoredText(text: string): Partial<Settings> {
  try {
    return asObject(parseJson(text));
  } catch (error) {
    logError(error, 'reading the developer settings');
    return {};
  }
}

export const debugSettings: DebugSettings = process.env.EXPO_PUBLIC_DEVELOPER_MENU
  ? new StoredDebugSettings()
  : new ProductionDebugSettings();
