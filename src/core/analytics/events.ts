import { locate } from '../../dependency_injection/locator';
import { crashReporting } from '../device/crashReporting';
import { firebaseAnalytics } from '../device/firebaseAnalytics';
import { logError } from '../logging/logger';
import type { PublicUser } from '../session/publicUser';
import { AnalyticsClient } from './AnalyticsClient';

/** Properties that are undefined are left out; null says that there is no value. */
type Properties = Record<string, string | number | null | undefined | readonly string[]>;

/** Whatever fails here, the tap or the start that is reported goes on. */
const safely =
  <Params extends unknown[]>(report: (...params: Params) => void) =>
  (...params: Params) => {
    try {
      report(...params);
    } catch (error) {
      logError(error, 'reporting to analytics');
    }
  };

/** Reports to the product analytics. */
export const trackAnalyticsEvent = safely((name: string, properties: Properties = {}) =>
  locate(AnalyticsClient).log(name, properties),
);

/** Reports to Firebase, from phones only. */
export const logFirebaseAnalyticsEvent = safely((name: string, parameters: Properties) =>
  firebaseAnalytics.log(
    name,
    Object.fromEntries(Object.entries(parameters).filter(([, value]) => value !== undefined)),
  ),
);

export const logTap = (target: string, target_value?: string, secondary_target_value?: string) =>
  logFirebaseAnalyticsEvent('tap', { target, target_value, secondary_target_value });

export const logChange = (target: string, target_value: string) =>
  logFirebaseAnalyticsEvent('change', { target, target_value });

export const logLogin = (method: string, result: 'success' | 'failure') =>
  logFirebaseAnalyticsEvent('login', { method, result });

/** What the product analytics shall know of the person behind the events. */
export const setAnalyticsUserProperties = safely((properties: Properties) =>
  locate(AnalyticsClient).setUserProperties(properties),
);

/** Ties events and crash reports to a person, or to nobody. */
export const setAnalyticsUser = safely(({ id, username }: PublicUser) => {
  locate(AnalyticsClient).identify(id, username);
  firebaseAnalytics.identify(id, username);
  crashReporting.identify(id, username);
});
