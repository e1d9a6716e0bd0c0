import { openAuthSessionAsync } from 'expo-web-browser';
import { currentDevicePlatform } from './platform';

export interface Authentication {
  /** The authorization page of an external service. */
  address: string;
  /** The service redirects to this address afterwards. */
  redirectUri: string;
  /** The service returns this value. A response with another one belongs to a different request. */
  state: string;
}

/** Marks a sign-in that the phone app has started: the page at `redirectUri` then opens the app. */
export const statePrefix = 'phone-';

/** Opens the page above the app. Returns the address that it redirected to, or undefined if the user closed it. */
export async function authenticateInBrowser({ address, redirectUri }: Authentication) {
  // Older iPhones cannot return to the app from an https address, so the page there redirects to our own scheme.
  const result = await openAuthSessionAsync(
    address,
    currentDevicePlatform === 'IOS' ? 'ombrel://login' : redirectUri,
    {
      // Otherwise Android opens a separate task, which would still show the old page the next time.
      createTask: false,
    },
  );
  return result.type === 'success' ? result.url : undefined;
}
