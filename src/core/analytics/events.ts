import { locate } from '../../dependency_injection/locator';
import { crashReporting } from '../device/crashReporting';
import { firebaseAnalytics } from '../device/firebaseAnalytics';
import { logError } from '../logging/logger';
import type { PublicUser } from '../session/publicUser';
import { AnalyticsClient } from './AnalyticsClient';

/** Undefined properties are left out; null means "no value". */
type Properties = Record<string, string | number | null | undefined | readonly string[]>;

/** Logs errors instead of throwing them, so that reporting never interrupts the reported action. */
const withErrorLogging =
  <Params extends unknown[]>(report: (...params: Params) => void) =>
  (...params: Params) => {
    try {
      report(...params);
    } catch (error) {
      logError(error, 'reporting to analytics');
    }
  };

/** Reports to the product analytics. */
export const trackAnalyticsEvent = withErrorLogging((name: string, properties: Properties = {}) =>
  locate(AnalyticsClient).log(name, properties),
);

/** Reports to Firebase, from phones only. */
export const logFirebaseAnalyticsEvent = withErrorLogging((name: string, parameters: Properties) =>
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

/** Sets properties of the current user in the product analytics. */
export const setAnalyticsUserProperties = withErrorLogging((properties: Properties) =>
  locate(AnalyticsClient).setUserProperties(properties),
);

/** Assigns events and crash reports to a user, or to none if the id is empty. */
export const setAnalyticsUser = withErrorLogging(({ id, username }: PublicUser) => {
  locate(AnalyticsClient).identify(id, username);
  firebaseAnalytics.identify(id, username);
  crashReporting.identify(id, username);
});
